namespace Game;

/// <summary>The shop for everyday things.</summary>
public class IAP_NormalShop_Popup : UI_Popup
{
    public void FirstShowPopup(int tab) { }
}
