namespace Game;

/// <summary>The week in which resources count as points.</summary>
public class ResourceWeekData
{
    /// <summary>Points for one of each kind.</summary>
    public Dictionary<Define.ItemType, int> ResourceWeekItemValues { get; set; } = [];

    public Define.ItemType[] resourceWeekBonusItemType { get; set; } = [];

    /// <summary>Points and what counts as such: they are no things that a player could claim.</summary>
    public bool IsPoint(Define.ItemType type) =>
        resourceWeekBonusItemType.Length > 0 && (type == Define.ItemType.ResourceWeekPoint || resourceWeekBonusItemType.Contains(type));

    /// <summary>The kinds that bring more, by day.</summary>
    public Dictionary<DayOfWeek, Define.ItemType[]> resourceBonusWeek { get; set; } = [];

    /// <summary>1 opens the exchange.</summary>
    public int availableResourceExchange { get; set; }

    /// <summary>How much of one resource others bring together.</summary>
    public int Exchange(IReadOnlyDictionary<Define.ItemType, int> given, Define.ItemType wanted) =>
        ResourceWeekItemValues.GetValueOrDefault(wanted) is > 0 and var value
            ? (int)Math.Min(int.MaxValue, given.Sum(item => (long)item.Value * ResourceWeekItemValues.GetValueOrDefault(item.Key)) / value)
            : 0;
}
