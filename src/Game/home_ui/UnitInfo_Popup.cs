namespace Game;

/// <summary>The card of one creature.</summary>
public class UnitInfo_Popup : UI_Popup
{
    public bool IsFocusUnit(Unit unit) => false;

    public int GetSelectedUnitID() => 0;

    public void SetUnitInfo(Unit unit) { }

    public void RefreshInfoUI() { }

    public void RefreshGrowUI() { }
}
