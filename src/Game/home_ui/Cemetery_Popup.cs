namespace Game;

/// <summary>A creature that has died, and the ways to bring it back.</summary>
public class Cemetery_Popup : UI_Popup
{
    public enum ResurrectionType { Food = 0, GoldTicket = 1 }

    public void SetUnitInfo(int unitId) { }
}
