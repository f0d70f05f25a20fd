namespace Game;

/// <summary>A new name for the tribe.</summary>
public class Tribe_ChangeName_Popup : TribeRenaming
{
    public enum Buttons { BGExitBtn, ChangeNameCheckBtn }
    public enum Images { TouchGuard }
    public enum Texts { TribeNameCountText, TribeNameCheck, ChangePriceText, CountText }

    protected override (Label, Label, Button) Parts => (GetTextMesh(Texts.ChangePriceText), GetTextMesh(Texts.CountText), GetButton(Buttons.ChangeNameCheckBtn));

    protected override int ChangeCount(TribeData tribe) => tribe.NameChangeCount;

    protected override string Present(TribeData tribe) => tribe.Name;

    protected override NetworkRequest Send(string text) => Api.ChangeTribeName(text);

    private protected override NameRules MakeRules(Action changed) =>
        NameRules.Name(Util.FindChild<TextInput>(Object, "TribeNameInput", true)!, GetTextMesh(Texts.TribeNameCountText), GetTextMesh(Texts.TribeNameCheck), changed, hasSpaces: false);
}
