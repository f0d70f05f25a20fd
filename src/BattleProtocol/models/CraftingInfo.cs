using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>One job of a crafting line.</summary>
[MessagePackObject]
public class CraftingInfo
{
    [Key(0)] public TribeItemType ItemType { get; set; }
    [Key(1)] public TimeSpan ElapsedTime { get; set; }

    /// <summary>None while the job waits for its turn.</summary>
    [Key(2)] public DateTimeOffset? StartTime { get; set; }
}
