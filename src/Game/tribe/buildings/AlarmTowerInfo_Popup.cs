namespace Game;

/// <summary>The tower that warns of enemies.</summary>
public class AlarmTowerInfo_Popup : StructureInfo_Popup<AlarmTower>
{
    public enum Buttons { BGExitBtn, DestroyBtn, RepairBtn }
    public enum Images { TouchGuard, HP }
    public enum Texts { HPText, RepairText, DestroyText }
}
