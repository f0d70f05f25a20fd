namespace Server;

/// <summary>Draws what the ammonite shop has in stock for a day, a week or a month.</summary>
public static class AmmoniteShop
{
    const int StockSize = 6;
    const int IdsOfEachPeriod = 20;

    /// <summary>Seven of ten goods have the full price.</summary>
    static readonly int[] _discounts = [0, 0, 0, 0, 0, 0, 0, 10, 20, 30];

    public static void Fill(ShopGroupData shop, ShopContainerType period)
    {
        var first = 1 + IdsOfEachPeriod * (int)period;
        var goods = DataRepository.Instance.ShopData.AmmoniteItemData.Keys
            .Where(id => id >= first && id < first + IdsOfEachPeriod).ToArray();
        Random.Shared.Shuffle(goods);
        shop.Items = [.. goods.Take(StockSize).Order().Select(id => new ShopUserData(id, Random.Shared.GetItems(_discounts, 1)[0]))];
        shop.LastUpdateTime = TimeManager.CurrentTime;
        shop.ManualRefresh = 0;
    }
}
