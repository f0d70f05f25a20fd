namespace Game;

/// <summary>The shop has opened.</summary>
public class StoreOpen_Popup : FeatureOpen_Popup
{
    const int BoostTab = 5;

    protected override void Visit() => UI.ShowPopupUI<IAP_NormalShop_Popup>().FirstShowPopup(BoostTab);
}
