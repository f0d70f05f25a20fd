namespace Game;

/// <summary>A package as the player can buy it now: it is sold in steps, and each of them is a product of its own.</summary>
public sealed class SpecialOffer(ProductInfo info)
{
    public ProductInfo Info => info;

    public string ProductKey { get; } = info.GetProductKey();

    /// <summary>As the server will give them.</summary>
    public List<Item> Items => [.. Goods.Select(item => Purchases.Exchange(Me, item))];

    List<Item> Goods => DataRepository.Instance.IAPData.IAP.GetValueOrDefault(ProductKey, []);

    /// <summary>One entry for each kind of thing.</summary>
    public List<Item> Contents => Util.MergeItems(Items);

    public string Benefit => $"{DataRepository.Instance.IAPAdditionalRepository.IAPAdditionalDatas.GetValueOrDefault(ProductKey)?.Benefit ?? 0}%";

    public bool IsSoldOut => Me.DailyCount.WeeklyIapPurchase.ContainsKey(ProductKey)
        || Define.OnlyOnePurchaseIAPKey.Contains(ProductKey) && Me.IapHistory.ContainsKey(ProductKey)
        || Goods.Count > 0 && Goods.TrueForAll(item => item is FeverItem boost && Me.Fever.IsEndless(boost.FeverType));

    /// <summary>Whether it may be bought is asked at each tap. What follows comes when the player has it.</summary>
    public void ShowOn(Button button, Label price, Func<bool> mayBuy, Action refresh)
    {
        var isSoldOut = IsSoldOut;
        button.Interactable = !isSoldOut;
        button.AddButtonEvent_IAP(isSoldOut ? null : () =>
        {
            if (mayBuy()) Buy(refresh);
        }, ProductKey);
        if (isSoldOut) price.Say("rollingiap_paid");
        else price.SayNumber(TextUtils.GetProductLocalPrice(ProductKey));
    }

    void Buy(Action refresh)
    {
        var shop = Managers.Global.Data;
        shop.AddAfterPurchaseAction(() =>
        {
            foreach (var item in shop.MergeItems(Items)) UI.StartClaimEffect(item);
            refresh();
        });
        Managers.PurchaseProduct(ProductKey);
    }
}
