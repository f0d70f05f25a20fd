namespace Server;

/// <summary>
/// Hands over what the store has sold, once for each transaction. Nothing that was paid for is refused: what a player may
/// buy is up to the shop.
/// </summary>
public static class PurchaseOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/iap-buy"] = Buy;
        api["user/iap-buy-vip"] = BuyForVip;
    }

    static List<Item> ContentsOf(Sale sale) => DataRepository.Instance.IAPData.IAP.GetValueOrDefault(sale.Product, []);

    static void Buy(Call call)
    {
        var key = call.Body.Text("key");
        call.Include(nameof(User.IapRewardDatas), nameof(User.IapHistory), nameof(User.DailyCount));
        if (Sale.Open(call, product => product == key) is not { } sale) return;
        var contents = ContentsOf(sale);
        if (contents is [CustomItem box]) Mail.Send(call.Document!, Choose(box, call.Body.Has("custom") ? call.Body.Read<Define.ItemType[]>("custom") : []));
        else if (contents.Exists(item => item is LevelPassItem)) contents.ForEach(item => Goods.Give(call.Document!, item));
        else if (!DailyPasses.Start(call.Player, key)) KeepUnopened(call, sale);
    }

    /// <summary>It waits in the mailbox until the player opens it.</summary>
    static void KeepUnopened(Call call, Sale sale) => call.Player.IapRewardDatas.Add(new IAPRewardData
    {
        Id = ++call.Player.RewardCounter, Key = sale.Product, TransactionId = call.Body.Text("transactionId"), PurchasedAt = call.Now,
        IsFirst = call.Player.IapHistory[sale.Product] == 1,
    });

    /// <summary>A choice that does not fit the box is none, and then the first things in it count.</summary>
    static IEnumerable<Item> Choose(CustomItem box, Define.ItemType[] types)
    {
        var chosen = box.Items.FindAll(item => types.Contains(item.Type));
        return chosen.Count == box.SelectCount ? chosen : box.Items.Take(box.SelectCount);
    }

    static void BuyForVip(Call call)
    {
        var (level, index) = (call.Body.Int("level"), call.Body.Int("index"));
        var player = call.Player;
        call.Include(nameof(User.Vip), nameof(User.IapHistory), nameof(User.OtherRewardDatas));
        if (Sale.Open(call, Purchases.IsVipPackage) is not { } sale) return;
        if (ContentsOf(sale) is not [CustomItem box]) return;
        level = Purchases.FitVipLevel(sale.Product, level);
        if (index < 0 || index >= box.Items.Count) index = 0;
        if (!player.Vip.Purchase.Exists(known => known.VipLevel == level))
            player.Vip.Purchase.Add(new() { VipLevel = level, SelectIndex = [index], Amount = 1 });
        Mail.Send(call.Document!, [box.Items[index]]);
    }
}
