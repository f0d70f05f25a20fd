using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>The relic that tribes hold for points.</summary>
[MessagePackObject]
public class PointTowerComponentData : ComponentData
{
    [Key(1)] public DateTimeOffset OccupyTime { get; set; }

    /// <summary>Points lit so far.</summary>
    [Key(2)] public int BuffCount { get; set; }

    [Key(3)] public string? OccupyingTribeId { get; set; }

    public override void Reset() { }
}
