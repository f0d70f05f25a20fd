using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>The land of a warehouse.</summary>
[MessagePackObject]
public class WarehouseTileUpdateMessage : BroadcastedMessageUnion
{
    [Key(2)] public int TargetEntityId { get; set; }
    [Key(3)] public List<TilePosition>? OccupyTiles { get; set; }
}
