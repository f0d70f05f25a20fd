namespace Game;

/// <summary>The week in which resources count as points.</summary>
public class ResourceWeekData
{
    /// <summary>Points for one of each kind.</summary>
    public Dictionary<Define.ItemType, int> ResourceWeekItemValues { get; set; } = [];

    public Define.ItemType[] resourceWeekBonusItemType { get; set; } = [];

    /// <summary>The kinds that bring more, by day.</summary>
    public Dictionary<DayOfWeek, Define.ItemType[]> resourceBonusWeek { get; set; } = [];

    /// <summary>1 opens the exchange.</summary>
    public int availableResourceExchange { get; set; }
}
