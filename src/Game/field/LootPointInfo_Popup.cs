namespace Game;

/// <summary>A place to loot.</summary>
public class LootPointInfo_Popup : UI_Popup
{
    public void SetTarget(LootPoint point) { }
}
