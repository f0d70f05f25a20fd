namespace Game;

/// <summary>The catalogue of products and what each of them grants.</summary>
public class DataManager
{
    // What each kind of product grants once it is paid.
    public void IAP_Register() { }

    public void VipIAP_Register() { }

    public void IAP_CustomRegister() { }

    public void EventIAP_Register() { }

    public bool IsCanClaimPass(Define.PassType type) => false;

    public bool CanShowSpecialShopTab(ShowCondition condition) => false;

    public int GetValidSeasonalTabCount() => 0;
}
