namespace Game;

/// <summary>All creatures of the player.</summary>
public class AllUnit_Popup : UI_Popup
{
    public void RefreshUI(bool isSort) { }

    public void AddBanishUnit_FavoriteCheck(int unitId) { }

    public void MultiBanish() { }

    public void CheckTipReddot() { }
}
