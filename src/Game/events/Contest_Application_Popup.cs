namespace Game;

/// <summary>Enters a creature for the contest.</summary>
public class Contest_Application_Popup : UI_Popup
{
    public void SetUnit(Unit unit) { }
}
