using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>One recipe of the tribe's workshop.</summary>
public class CraftingData
{
    public TribeItemType ItemType { get; set; }

    /// <summary>How long one job takes.</summary>
    public TimeSpan Time { get; set; }

    public int Amount { get; set; }
    public Dictionary<TribeItemType, int> Materials { get; set; } = [];
}
