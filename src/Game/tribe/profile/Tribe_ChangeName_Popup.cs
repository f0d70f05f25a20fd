namespace Game;

/// <summary>A new name for the tribe.</summary>
public class Tribe_ChangeName_Popup() : TribeRenaming("Name", tribe => tribe.Name, tribe => tribe.NameChangeCount, Api.ChangeTribeName,
    (input, count, check, changed) => NameRules.Name(input, count, check, changed, hasSpaces: false))
{
    public enum Buttons { BGExitBtn, ChangeNameCheckBtn }
    public enum Images { TouchGuard }
    public enum Texts { TribeNameCountText, TribeNameCheck, ChangePriceText, CountText }
}
