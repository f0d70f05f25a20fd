namespace Game;

/// <summary>The player's shops that take ammonites.</summary>
public class ShopContainer
{
    public ShopGroupData AmmoniteDailyShop { get; set; } = new();
    public ShopGroupData AmmoniteWeeklyShop { get; set; } = new();
    public ShopGroupData AmmoniteMonthlyShop { get; set; } = new();

    public ShopGroupData Of(ShopContainerType type) => type switch
    {
        ShopContainerType.AmmoniteDaily => AmmoniteDailyShop,
        ShopContainerType.AmmoniteWeekly => AmmoniteWeeklyShop,
        _ => AmmoniteMonthlyShop,
    };
}

/// <summary>One shop and its shelf.</summary>
public class ShopGroupData
{
    public enum PurchaseResult
    {
        SUCCESS, DEFINE_NULL, ITEM_NULL, LIMIT_PURCHASE, NOT_ENOUGH_MONEY,
    }

    public List<ShopUserData> Items { get; set; } = [];
    public DateTimeOffset LastUpdateTime { get; set; }

    /// <summary>New stocks that the player asked for.</summary>
    public int ManualRefresh { get; set; }
}
