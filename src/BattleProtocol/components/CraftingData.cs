using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>One recipe of the tribe's workshop.</summary>
[MessagePackObject]
public class CraftingData
{
    [Key(0)] public TribeItemType ItemType { get; set; }

    /// <summary>How long one job takes.</summary>
    [Key(1)] public TimeSpan Time { get; set; }

    [Key(2)] public int Amount { get; set; }
    [Key(3)] public Dictionary<TribeItemType, int> Materials { get; set; } = [];
}
