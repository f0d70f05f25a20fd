namespace Server;

/// <summary>What ammonites buy: a stock for the day, one for the week and one for the month.</summary>
public static class AmmoniteShop
{
    const int IdsOfEachPeriod = 20;

    static ShopRepository Sheet => DataRepository.Instance.ShopData;
    static Dictionary<int, ShopItem> Goods => Sheet.AmmoniteItemData;

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/contents-shop-buy"] = Buy;
        api["user/contents-shop-refresh"] = Refresh;
    }

    public static void Fill(ShopGroupData shop, ShopContainerType period)
    {
        Draw(shop, period);
        shop.ManualRefresh = 0;
    }

    static void Draw(ShopGroupData shop, ShopContainerType period)
    {
        var first = 1 + IdsOfEachPeriod * (int)period;
        var goods = Goods.Keys.Where(id => id >= first && id < first + IdsOfEachPeriod).ToArray();
        Random.Shared.Shuffle(goods);
        shop.Items = [.. goods.Take(ShopRepository.StockSize).Order().Select(id => new ShopUserData(id, Random.Shared.GetItems(Sheet.AmmoniteDiscounts, 1)[0]))];
        shop.LastUpdateTime = TimeManager.CurrentTime;
    }

    /// <summary>This very request has brought the new period, and its sender has seen only the old shelf.</summary>
    static bool IsJustRestocked(Call call, ShopGroupData shop) => shop.ManualRefresh == 0 && shop.LastUpdateTime >= call.Now;

    static void Buy(Call call)
    {
        var (type, index, count) = (call.Body.Enum<ShopContainerType>("type"), call.Body.Int("index"), call.Body.Int("count"));
        var shop = call.Player.UserShop.Of(type);
        call.Include(nameof(User.UserShop), nameof(User.OtherRewardDatas));
        if (call.IsTooLate(IsJustRestocked(call, shop))) return;
        if (shop.Items.ElementAtOrDefault(index) is not { } place || !Goods.TryGetValue(place.Id, out var goods))
            throw Refusal.Wrong($"nothing stands at {index}");
        if (count < 1 || count > goods.Left(place.PurchaseCount))
            throw Refusal.Short($"{count} are not to be had");
        var price = (long)goods.GetPrice(place.Discount) * count;
        Purse.Take(call, Define.ItemType.Ammonite, (int)Math.Min(price, int.MaxValue));
        place.PurchaseCount += count;
        Mail.Send(call.Document!, [goods.Item.Times(count)], "help_ammoniteshop");
    }

    static void Refresh(Call call)
    {
        var type = call.Body.Enum<ShopContainerType>("type");
        var shop = call.Player.UserShop.Of(type);
        call.Include(nameof(User.UserShop), nameof(User.Inventory));
        if (call.IsTooLate(IsJustRestocked(call, shop))) return;
        if (shop.ManualRefresh >= ShopRepository.ContentRefreshCount) throw Refusal.Short("no more new stocks in this period");
        var cost = ShopRepository.GetRefreshCost(type, shop.ManualRefresh);
        if (cost > 0) Purse.Take(call, Define.ItemType.GoldTicket, cost);
        Draw(shop, type);
        shop.ManualRefresh++;
    }
}
