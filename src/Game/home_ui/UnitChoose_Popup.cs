namespace Game;

/// <summary>Lets the player choose a creature for something.</summary>
public class UnitChoose_Popup : UI_Popup
{
    public void RefreshUI(bool isSort) { }
    public void AddChooseUnit_FavoriteCheck(Unit unit) { }
}
