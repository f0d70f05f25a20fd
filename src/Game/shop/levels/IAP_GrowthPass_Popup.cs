namespace Game;

/// <summary>A pass that follows the best level that the player has reached.</summary>
public class IAP_GrowthPass_Popup : SpecialShopPage
{
    public enum Buttons { PurchaseBtn }
    public enum Texts { PriceText }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.PurchaseBtn).AddButtonEvent(() => UI.ShowPopupUI<Growth_PassPage_Popup>());
    }

    public override void Init()
    {
        base.Init();
        Show(keepPosition: false);
        this.SetListener(GameObserverType.Data.LevelPassData, RefreshUI);
    }

    public override void SetIAPData(IAPShopData data)
    {
        base.SetIAPData(data);
        var isBought = LevelPasses.Of(Me, LevelPassType.GROWTH) is { Tier: >= LevelPassTierType.Tier2 };
        GetTextMesh(Texts.PriceText).Say(isBought ? "rollingiap_paid" : "buy");
        GetButton(Buttons.PurchaseBtn).Interactable = !isBought;
    }

    public override void RefreshUI() => Show(keepPosition: true);

    void Show(bool keepPosition) => Object.GetInChildren<LevelPassBoard>(inactive: true)!.Show(LevelPassType.GROWTH, keepPosition);
}
