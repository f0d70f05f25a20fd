namespace Game;

/// <summary>A piece of wall.</summary>
public class WallInfo_Popup : StructureInfo_Popup<Wall>
{
    public enum Buttons { BGExitBtn, DestroyBtn, RepairBtn, UpgradeBtn }
    public enum Images { TouchGuard, HP }
    public enum Texts { HPText, RepairText, DestroyText }
}
