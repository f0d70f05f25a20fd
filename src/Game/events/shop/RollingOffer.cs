namespace Game;

/// <summary>
/// A step in a chain of offers. Something paid can be bought once the paid step before it has been; a gift is free once the
/// purchase before it is made. What is bought or free is then collected.
/// </summary>
public sealed class RollingOffer(Event running, int id)
{
    static bool _isClaiming;

    IReadOnlyList<RollingIAP> Steps => ((IRollingIAPModuleData)running.MetaData).RollingIAPData.Products;

    BaseUserEvent Record => UserEvent.Instance.GetUserEvent(running.Type)!;

    public RollingIAP Step => Steps[id];

    public bool IsFree => string.IsNullOrEmpty(Step.ProductId);

    public bool IsRewarded => (Record as IRollingIAPModule)?.RollingIAP.IsRewarded(id) == true;

    public bool IsBought => Record.GetIAPPurchaseCount(Step.ProductId) > 0;

    RollingIAP? Previous => Steps.Take(id).LastOrDefault(step => !string.IsNullOrEmpty(step.ProductId));

    bool IsPreviousBought => Record.GetIAPPurchaseCount(Previous?.ProductId) > 0;

    public bool IsLocked => Previous != null && !IsPreviousBought;

    public bool IsClaimable => !IsRewarded && (IsFree ? IsPreviousBought : IsBought);

    public bool IsForSale => !IsFree && !IsBought && !IsLocked;

    public void Claim()
    {
        if (_isClaiming || !IsClaimable) return;
        _isClaiming = true;
        var before = Me.HomeSkin.GetDeepCopyedHomeSkinIds();
        Api.ClaimEventRollingIAP(running.Id, id).OnResult((ok, reply) =>
        {
            _isClaiming = false;
            if (!ok) return;
            foreach (var item in Step.Items)
                if (item is HomeSkinItem) UI.StartNewsLetterEffect(item);
                else UI.StartClaimEffect(item);
            Services.HomeSkin.CheckIsContainNewHomeSkin(before, reply);
        });
    }

    /// <summary>A tap on the step does whatever comes next.</summary>
    public void Serve(Button button)
    {
        button.ClearListeners();
        // What a purchase brings on top is promised only as long as it can be made.
        button.Object.GetInChildren<UI_IAPAdditionalItem>(inactive: true)?.Object.Active = false;
        if (IsClaimable) button.AddButtonEvent(Claim);
        else if (IsForSale) button.AddButtonEvent_IAP(() => Managers.PurchaseProduct(Step.ProductId!), Step.ProductId!);
    }

    /// <summary>What the button says.</summary>
    public void ShowPrice(Label price)
    {
        if (IsRewarded) price.Say("rollingiap_rewarded");
        else if (IsFree) price.Say("free");
        else if (IsBought) price.Say("claim");
        else price.SayNumber(TextUtils.GetProductLocalPrice(Step.ProductId!));
    }
}
