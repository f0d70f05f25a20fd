using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Sends a group to a tile.</summary>
[MessagePackObject]
public class MovementCommand
{
    [Key(0)] public int EntityId { get; set; }
    [Key(1)] public TilePosition TargetPos { get; set; }
}
