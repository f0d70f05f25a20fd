namespace Game;

/// <summary>Turns what was paid for into goods. The purchase stays in <see cref="Deliveries"/> until the server has granted it.</summary>
public partial class DataManager
{
    const string VipLevel = "VIP_PACKAGE_LEVEL", VipChoice = "VIP_PACKAGE_SELECT", CustomChoice = "IAP_CUSTOM_SELECTLIST";

    Action? _afterPurchaseAction;

    public void IAP_Register()
    {
        // The screens that had plans are gone with the last scene.
        _afterPurchaseAction = null;
        foreach (var grant in Catalogue.Plain) Register(grant.Product, () => Claim(grant));
    }

    public void VipIAP_Register()
    {
        foreach (var product in Catalogue.Vip) Register(product, () =>
        {
            var choice = Deliveries.ChoiceOf(product) ?? GetChoice(product)!;
            Api.IAP_Vip(Purchases.FitVipLevel(product, choice[0]), choice[1]).OnResult(GoOn);
        });
    }

    public void IAP_CustomRegister()
    {
        foreach (var product in Catalogue.Composed) Register(product, () =>
        {
            var choice = Deliveries.ChoiceOf(product) ?? GetChoice(product);
            Api.IAP_Custom(product, choice?.Select(type => (Define.ItemType)type).ToList()).OnResult(GoOn);
        });
    }

    /// <summary>Done by the next purchase that succeeds. Only the last one given counts.</summary>
    public void AddAfterPurchaseAction(Action action) => _afterPurchaseAction = action;

    public void InvokeAfterPurchaseAction()
    {
        var action = _afterPurchaseAction;
        _afterPurchaseAction = null;
        action?.Invoke();
    }

    /// <summary>What the player has chosen for a package, to be kept with the purchase; null for a product without a choice.</summary>
    public int[]? GetChoice(string productId) =>
        Purchases.IsVipPackage(productId) ? [Session.ReadData<int>(VipLevel), Session.ReadData<int>(VipChoice)]
        : Catalogue.Composed.Contains(productId) ? Session.ReadData<List<Define.ItemType>>(CustomChoice)?.Select(type => (int)type).ToArray()
        : null;

    /// <summary>The goods are asked for as soon as no other request is under way, and only if there is a purchase to name.</summary>
    static void Register(string productId, Action claim) => IAPManager.RegisterProduct(productId, () =>
    {
        // Between two scenes nobody can take it. The next one asks again.
        if (Managers.Game is not { } game) return;
        TaskUtil.TaskWaitUntil(game.Game, () =>
        {
            if (Deliveries.IsOpen(productId)) claim();
        }, () => !NetworkManager.IsWaitingForResponse);
    });

    void Claim(Grant grant) => Api.IAP_Single(grant.Product).OnResult((ok, _) =>
    {
        if (ok) Show(grant);
    });

    void GoOn(bool ok, string reply)
    {
        if (ok) InvokeAfterPurchaseAction();
    }

    void Show(Grant grant)
    {
        if (grant.Then == Then.EndOffer) EndCombiOffer();
        if (grant.Then != Then.Nothing) InvokeAfterPurchaseAction();
        if (grant.Then == Then.OfferTheOther) CheckCombiData(grant.Product);
        if (grant.Then == Then.EndOffer) UI.GetSceneUI<UI_GameScene_Home>().ShowCombinationFeverBtn();
        foreach (var letter in grant.Letters) UI.StartNewsLetterEffect(letter);
    }
}
