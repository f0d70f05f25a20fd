namespace Game;

/// <summary>The ruler of the map.</summary>
public class RaidInfo_Popup : UI_Popup
{
    public void SetTarget(RaidBoss boss) { }
}
