namespace Game;

/// <summary>One look for the player's portrait or speech bubble, with its price as long as it isn't the player's.</summary>
public class UI_ChatSkinSlot : UI_Base
{
    public enum Objects { Check, Limited, PricePanel, PriceEvent }
    public enum Texts { PriceText, LimitTimerText }

    void Init() => GetObject(Objects.Check).Active = GetObject(Objects.Limited).Active = GetObject(Objects.PricePanel).Active = false;

    public void Setting(ChatProfileData skin, ProfileSkinType type, ProfileSkinSelect_Popup popup)
    {
        Init();
        ShowLook(skin, type);
        var (isOwned, isLimited) = (Me.ProfileSkin.IsOwned(skin.Id, type), skin.Tier == Define.CollectionTierType.Limited);
        GetObject(Objects.PricePanel).Active = !isOwned;
        GetObject(Objects.PriceEvent).Active = !isOwned && isLimited;
        GetTextMesh(Texts.PriceText).Object.Active = !isLimited;
        GetTextMesh(Texts.PriceText).Text = $"{ProfileSkinSelect_Popup.CostOf(skin)}";
        GetObject(Objects.Check).Active = skin.Id == Me.ProfileSkin.WornId(type);
        Get<Button>()!.AddButtonEvent(() => popup.SelectSkin(skin.Id, type));
    }

    /// <summary>A portrait is shown whole: with the new part, and the other one as it is worn.</summary>
    void ShowLook(ChatProfileData skin, ProfileSkinType type)
    {
        int Look(ProfileSkinType part) => part == type ? skin.Id : Me.ProfileSkin.WornId(part);
        void Show(string part, ProfileSkinType look, int id) => Pictures.ApplyProfileSkin(Part<Image>(part), look, id);

        switch (type)
        {
            case ProfileSkinType.ProfileFrame or ProfileSkinType.ProfileBackground:
                Show("ProfileBackground", ProfileSkinType.ProfileBackground, Look(ProfileSkinType.ProfileBackground));
                Show("ProfileFrame", ProfileSkinType.ProfileFrame, Look(ProfileSkinType.ProfileFrame));
                break;
            case ProfileSkinType.SpeechBubbleFrame:
                Show("SpeechFrame", type, skin.Id);
                Show("SpeechArrow", ProfileSkinType.SpeechBubbleArrow, skin.Id);
                FindChild<Label>("SpeechText")?.Color = skin.TextColor;
                break;
            default:
                Show("SpeechBackground", type, skin.Id);
                break;
        }
    }
}
