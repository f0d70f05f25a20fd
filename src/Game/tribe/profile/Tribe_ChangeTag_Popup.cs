namespace Game;

/// <summary>A new tag for the tribe.</summary>
public class Tribe_ChangeTag_Popup() : TribeRenaming("Tag", tribe => tribe.Tag, tribe => tribe.TagChangeCount, Api.ChangeTribeTag, NameRules.Tag)
{
    public enum Buttons { BGExitBtn, ChangeTagCheckBtn }
    public enum Images { TouchGuard }
    public enum Texts { TribeTagCountText, TribeTagCheck, ChangePriceText, CountText }
}
