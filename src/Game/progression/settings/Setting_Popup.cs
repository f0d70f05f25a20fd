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

    /// <summary>The three pages, and what is known of a linked account.</summary>
    public enum Transforms { ProfileSetting, GameSetting, CommunitySetting, AccountInfo }

    public enum Sliders { GraphicQualitySlider, CameraMoveSpeedSlider }

    public enum TabType { Profile = 0, GameSetting = 1, Community = 2 }

    static readonly Dictionary<TabType, (Buttons Button, Transforms Page)> Tabs = new()
    {
        [TabType.Profile] = (Buttons.ProfileTapBtn, Transforms.ProfileSetting),
        [TabType.GameSetting] = (Buttons.GameSettingTapBtn, Transforms.GameSetting),
        [TabType.Community] = (Buttons.CommunityTabBtn, Transforms.CommunitySetting),
    };

    static UI_GameScene_Home Hud => UI.GetSceneUI<UI_GameScene_Home>();

    UITabController _tabs = null!;
    TabType _tabType = TabType.Profile;

    /// <summary>The chat stood open at home. It comes back when the settings close.</summary>
    bool _isOpenChatAtExit;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _tabs = Object.GetInChildren<UITabController>(inactive: true)!;
        foreach (var (type, (button, _)) in Tabs) _tabs.SetAction($"{button}", () => ChangeShowPopup(type));
        BindProfile();
        BindVip();
        BindGameSettings();
        BindAccount();
        BindCommunity();

        this.SetListener(GameObserverType.Game.RepresentativeMedalsChange, SettingMedals);
        this.SetListener(GameObserverType.Game.UserNameChange, ShowUserName);
        this.SetListener(GameObserverType.Game.ON_AUTH_UPDATE, SigninCheck);
        this.SetListener(GameObserverType.Game.TIMER, OnTimer);
        this.SetListener(GameObserverType.Data.Vip, RefreshProfile);
    }

    public override void Init()
    {
        base.Init();
        CheckButton();
        SettingMyZorvik();
        SettingMedals();
        ShowDiscordRewardInfo();
        CheckInviteFriendReddot();
        SelectTab(TabType.Profile);
        _isOpenChatAtExit = Hud.IsChatOpen == true;
        if (_isOpenChatAtExit) Hud!.ChatActiveBtn(isSaveState: false);
    }

    public void SelectTab(TabType type)
    {
        _tabs.Refresh($"{Tabs[type].Button}");
        ChangeShowPopup(type);
    }

    public void ChangeShowPopup(TabType type)
    {
        _tabType = type;
        foreach (var (tab, (_, page)) in Tabs) GetObject(page).Active = tab == type;
        if (type == TabType.Profile) RefreshProfile();
        if (type == TabType.Community) ShowInvites();
        if (type == TabType.GameSetting) GetTextMesh(Texts.VipChatText).Say("vip_chat_show", $"VIP{Me.Vip.Level + 1}");
    }

    void RefreshProfile()
    {
        RefreshVip();
        RefreshBoost();
    }

    void OnTimer()
    {
        if (_tabType == TabType.Profile) RefreshVip();
    }

    /// <summary>The parents may have locked the chat meanwhile.</summary>
    public override void Reset()
    {
        if (_isOpenChatAtExit && Settings.ParentalControl_Chat == 0 && Hud is { IsChatOpen: false } hud) hud.ChatActiveBtn(isSaveState: false);
        _isOpenChatAtExit = false;
    }
}
