namespace Game;

/// <summary>Rules of the "shop", "gacha" and "selection_item" sheets.</summary>
static class ShopCheck
{
    public static void Run(ShopRepository data, Faults faults)
    {
        foreach (var (shop, first, last) in new[] { ("daily", 1, 12), ("weekly", 21, 32), ("monthly", 41, 50) })
            faults.Require(data.AmmoniteItemData.Keys.Count(id => id >= first && id <= last) >= ShopRepository.StockSize,
                nameof(data.AmmoniteItemData), $"the {shop} shop takes {ShopRepository.StockSize} goods from the ids {first} to {last}");
        faults.Require(data.AmmoniteDiscounts.Length > 0 && data.AmmoniteDiscounts.All(discount => discount is >= 0 and < 100),
            nameof(data.AmmoniteDiscounts), "needs percents below 100");
        CheckGoods(data.AmmoniteItemData, nameof(data.AmmoniteItemData), faults);
        CheckGoods(data.TribeDonationShopItems, nameof(data.TribeDonationShopItems), faults);
        foreach (var tier in Enum.GetValues<Define.CollectionTierType>())
            faults.Require(data.ProfileSkinCost.GetValueOrDefault((int)tier) > 0 == (tier != Define.CollectionTierType.Limited),
                $"{nameof(data.ProfileSkinCost)}.{(int)tier}", "every tier has its price, but the limited one is never sold");
    }

    public static void CheckGoods(Dictionary<int, ShopItem> goods, string key, Faults faults)
    {
        faults.Require(goods.Count > 0, key, "is empty");
        foreach (var (id, item) in goods)
        {
            faults.Require(item.Item?.Amount > 0, $"{key}.{id}", "sells nothing");
            faults.RequirePositive([item.Price, item.PurchaseLimit], $"{key}.{id}");
        }
    }

    public static void RunBoxes(GachaRepository gacha, SelectionItemData boxes, Faults gachaFaults, Faults boxFaults)
    {
        gachaFaults.Require(gacha.BoneGachaItems.Count > 0, nameof(gacha.BoneGachaItems), "is empty");
        gachaFaults.RequirePositive([gacha.BoneGachaCost, gacha.BoneGachaCeiling], $"{nameof(gacha.BoneGachaCost)}, {nameof(gacha.BoneGachaCeiling)}");
        foreach (var id in new[] { 10000, 10001, 10002 })
            boxFaults.Require(boxes.SelectionRewardList.GetValueOrDefault(id)?.Count > 0, $"{nameof(boxes.SelectionRewardList)}.{id}",
                "offers nothing to choose");
    }
}
