namespace Game;

/// <summary>One package, shown large.</summary>
public class IAP_SpecialShop_Interstitial_Popup : OfferPage
{
    public new enum Buttons { PurchaseBtn, FreeRewardBtn }
    public new enum Images { FreeRewardReddot }
    public new enum Texts { PriceText }

    List<UI_SpecialShopInterstitial_Base> _bodies = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _bodies = Object.GetAllInChildren<UI_SpecialShopInterstitial_Base>(inactive: true);
        GetButton(Buttons.FreeRewardBtn).AddButtonEvent(ClaimFreeReward);
    }

    public override void RefreshUI()
    {
        base.RefreshUI();
        var offer = new SpecialOffer(Data.ProductInfoList[0]);
        GetTextMesh(OfferPage.Texts.TitleText).Say(offer.ProductKey);
        GetImage(OfferPage.Images.BG).Sprite = Pictures.Load<Sprite>($"IAP_{offer.Info.Key}_BG");
        foreach (var body in _bodies)
        {
            body.Clear();
            body.Object.Active = body.Detail == Data.PageDetailType;
            if (body.Object.Active) body.SetOffer(offer);
        }
        offer.ShowOn(GetButton(Buttons.PurchaseBtn), GetTextMesh(Texts.PriceText), () => MayBuy(offer), Redraw);
        SettingFreeReward();
    }

    /// <summary>Whoever composes a package has to finish first.</summary>
    static bool MayBuy(SpecialOffer offer)
    {
        if (offer.Items.FirstOrDefault() is not CustomItem box || UI_SpecialShopInterstitial_Custom.Chosen?.Count == box.SelectCount) return true;
        UI.ShowTextNotify("not_selected_custom_items");
        return false;
    }

    // --- A gift for each day

    void SettingFreeReward()
    {
        GetButton(Buttons.FreeRewardBtn).Object.Active = Managers.Global.Data.GetFreeReward(Data) != null;
        GetImage(Images.FreeRewardReddot).Object.Active = Managers.Global.Data.HasFreeReward(Data);
    }

    void ClaimFreeReward()
    {
        if (Managers.Global.Data.GetFreeReward(Data) is not { } gift) return;
        if (!Managers.Global.Data.HasFreeReward(Data)) UI.ShowTextNotify("already_claimed_free_reward");
        else Api.FreeRewardClaim(gift).OnResult((ok, reply) =>
        {
            if (!ok) return;
            foreach (var item in Json.Read<Item[]>($"{Json.ReadObject(reply)["rewards"]}") ?? []) UI.StartNewsLetterEffect(item);
            if (IsAlive) SettingFreeReward();
        });
    }

    public override void Reset()
    {
        base.Reset();
        foreach (var body in _bodies) body.Clear();
    }
}
