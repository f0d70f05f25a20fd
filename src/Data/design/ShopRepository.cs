namespace Game;

/// <summary>The "shop" sheet: what ammonites, tribe points and emeralds buy.</summary>
public class ShopRepository
{
    /// <summary>Goods on each shelf of the ammonite shop.</summary>
    public const int StockSize = 6;

    public const int ContentRefreshCountWithFree = 3;
    public const int ContentRefreshCountWithTicket = 3;

    /// <summary>Refreshes of one ammonite shop in one period.</summary>
    public static int ContentRefreshCount => ContentRefreshCountWithFree + ContentRefreshCountWithTicket;

    public Dictionary<int, ShopItem> AmmoniteItemData { get; set; } = [];

    /// <summary>In percent. Each of the goods draws one of them.</summary>
    public int[] AmmoniteDiscounts { get; set; } = [];

    public Dictionary<int, ShopItem> TribeDonationShopItems { get; set; } = [];

    /// <summary>By the skin's tier.</summary>
    public Dictionary<int, int> ProfileSkinCost { get; set; } = [];

    /// <summary>The price of the next refresh, after so many in this period: three are free, then it doubles.</summary>
    public static int GetRefreshCost(ShopContainerType type, int refresh) =>
        !Enum.IsDefined(type) || refresh < ContentRefreshCountWithFree ? 0 : 1 << (refresh - ContentRefreshCountWithFree + 1);
}
