namespace Server;

/// <summary>What the coins of an event buy: goods from a shelf, and draws from a machine.</summary>
public static class EventShop
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["event/shop"] = Buy;
        api["event/gacha"] = Draw;
    }

    static void Pay(IShopModule shop, long price)
    {
        if (shop.ShopPoint < price) throw Refusal.Short($"{price} event coins are needed");
        shop.ShopPoint -= (int)price;
    }

    /// <summary>Goods are known by their place on the shelf. What is sold out stays so, and nobody is to blame.</summary>
    static void Buy(Call call)
    {
        var (running, shop) = call.OpenEvent<IShopModule>();
        var (place, count) = (call.Body.Int("shopItemId"), call.Body.Int("count"));
        if (running.MetaData.ShopData.ShopItems.Values.ElementAtOrDefault(place) is not { } goods || count < 1)
            throw Refusal.Wrong($"nothing stands at {place}");
        var mine = shop.Shop.GetItem(place);
        if (call.IsTooLate(count > goods.Left(mine.PurchaseCount))) return;
        Pay(shop, (long)goods.GetPrice(mine.Discount) * count);
        mine.PurchaseCount += count;
        Mail.Send(call.Document!, [goods.Item.Times(count)], Mail.NameOf(running.Type));
    }

    static void Draw(Call call)
    {
        var (running, shop) = call.OpenEvent<IShopModule>();
        var machine = running.MetaData.ShopData;
        if (machine.GachaItems.Count == 0) throw Refusal.Wrong($"event {running.Id} has no machine");
        var count = call.Body.Bool("multiple") ? GachaRepository.ManyDraws : 1;
        Pay(shop, machine.GachaCost * count);
        var prizes = Enumerable.Range(0, count).Select(_ => DrawOne(shop.Shop, machine)).ToList();
        Mail.Send(call.Document!, prizes, Mail.NameOf(running.Type));
        call.MainPrize = prizes.Find(prize => prize.IsSameItem(PickupOf(machine)));
        call.Send("results", new Dictionary<string, object> { ["items"] = prizes });
    }

    static Item PickupOf(ShopModuleData machine) => machine.GachaItems[machine.GachaPickup >= 0 ? machine.GachaPickup : machine.GachaUniquePickup];

    /// <summary>After so many draws the prize on show is certain.</summary>
    static Item DrawOne(ShopModule shop, ShopModuleData machine)
    {
        if (++shop.CeilingCount < machine.GachaCeiling) return Lottery.Draw(machine.GachaItems);
        shop.CeilingCount = 0;
        return PickupOf(machine);
    }
}
