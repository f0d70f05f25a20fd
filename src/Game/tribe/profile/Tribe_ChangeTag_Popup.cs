namespace Game;

/// <summary>A new tag for the tribe.</summary>
public class Tribe_ChangeTag_Popup : TribeRenaming
{
    public enum Buttons { BGExitBtn, ChangeTagCheckBtn }
    public enum Images { TouchGuard }
    public enum Texts { TribeTagCountText, TribeTagCheck, ChangePriceText, CountText }

    protected override (Label, Label, Button) Parts => (GetTextMesh(Texts.ChangePriceText), GetTextMesh(Texts.CountText), GetButton(Buttons.ChangeTagCheckBtn));

    protected override int ChangeCount(TribeData tribe) => tribe.TagChangeCount;

    protected override string Present(TribeData tribe) => tribe.Tag;

    protected override NetworkRequest Send(string text) => Api.ChangeTribeTag(text);

    private protected override NameRules MakeRules(Action changed) =>
        NameRules.Tag(Util.FindChild<TextInput>(Object, "TribeTagInput", true)!, GetTextMesh(Texts.TribeTagCountText), GetTextMesh(Texts.TribeTagCheck), changed);
}
