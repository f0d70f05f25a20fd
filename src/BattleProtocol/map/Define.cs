namespace Zorvik.Tribe.Battle.Shared.Utils;

/// <summary>Numbers that the game and the battle servers share.</summary>
public static class Define
{
    public const int MAX_UNIT_GROUP_COUNT = 5;
    public const int MAX_UNIT_COUNT = 100;
    public const int FOOD_TO_SHOP_RATIO = 300;
    public const int DAILY_FOOD_LIMIT = 300_000_000;

    /// <summary>For each further creature beyond the price list.</summary>
    public const int OverTier20_PriceAddValue = 20;

    public static IReadOnlyList<int> TribeItemCount { get; } = [960, 960, 480, 120, 100];
    public static IReadOnlyList<int> TribeItemPrice { get; } = [100, 100, 50, 25, 100];

    public static IReadOnlyList<int> TribeUnitPrice { get; } =
        [5, 9, 13, 19, 25, 34, 44, 56, 71, 89, 111, 137, 169, 206, 250, 303, 366, 441, 529];

    public static IReadOnlyList<int> TribeUnitSpawnPoint { get; } =
    [
        0, 66000, 105600, 158400, 231000, 330000, 462000, 633600, 851400, 1122000, 1452000, 1848000, 2316600, 2864400, 3498000, 4224000, 5049000,
        5979600, 7022400,
    ];

    public static IReadOnlyList<int> TribeLevelUpPoint { get; } = [500000, 3000000, 9000000, 20000000];
}
