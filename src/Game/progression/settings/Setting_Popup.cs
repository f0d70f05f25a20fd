namespace Game;

/// <summary>The player's own page, and what players can set.</summary>
public partial class Setting_Popup : UI_Popup
{
    public enum Buttons
    {
        ProfileTapBtn, GameSettingTapBtn, SkinTabBtn, CommunityTabBtn, BGExitBtn, ProfileBtn, BadgeBGBtn, ProfileClearBtn, VipBtn, VipPlusBtn,
        BoostInfoBtn, InviteFriendsBtn, IdClipboardBtn, Youtube_LinkBtn, X_LinkBtn, EmailClipboardBtn, UserAccountDeleteBtn, GoogleSigninBtn,
        AppleSigninBtn, DiscordLinkBtn, RestoreBtn, GraphicQualityLowBtn, GraphicQualityMiddleBtn, GraphicQualityHighBtn,
        CameraMoveSpeedMediumBtn, CameraMoveSpeedFastBtn, CameraMoveSpeedVeryFastBtn, SoundBtn, HapticBtn, EffectBtn, VipChatBtn, LanguageBtn,
        UserNameTitle, PushBtn, SouvenirShopBtn, PrivacyPolicyBtn, TermsofServiceBtn, ParentalControlBtn, HideNameOnGiftBtn,
    }

    public enum Images
    {
        TouchGuard, SoundOnImage, HapticOnImage, DiscordReddot, GraphicQualityToggleIcon, InviteFriendsReddot, CameraMoveSpeedIcon,
        SouvenirShopReddot, SouvenirShopIcon, VipIcon, VipGaugeImage, Invite_Halo, Invite_Shadow,
    }

    public enum Texts
    {
        IdText, UserNameText, ZorvikNameText, ZorvikLevelText, UserEmailText, LangText, VersionText, VipChatText, InviteCountText,
        VipLevelText, VipXpText, VipTitleText, VipInfoText, VipApplyText, PlaytimeText,
    }

    /// <summary>0, 1 or 2; anything else changes nothing.</summary>
    public static void SetGraphicQuality(int level)
    {
        if (level is >= 0 and <= 2) Device.Quality = level;
    }
}
