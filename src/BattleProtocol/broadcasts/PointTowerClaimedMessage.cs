using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>A relic has been taken or has given a point.</summary>
[MessagePackObject]
public sealed class PointTowerClaimedMessage : BroadcastedMessageUnion
{
    [Key(2)] public int TowerEntityId { get; set; }
    [Key(3)] public PointTowerComponentData? PointTowerData { get; set; }
}
