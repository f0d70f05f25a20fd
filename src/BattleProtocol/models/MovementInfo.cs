using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>One step of a group on its way.</summary>
[MessagePackObject]
public class MovementInfo
{
    [Key(0)] public int EntityId { get; set; }
    [Key(1)] public TilePosition NextTilePos { get; set; }
    [Key(2)] public TilePosition TargetTilePos { get; set; }
    [Key(3)] public MovementEventType MovementEventType { get; set; }
    [Key(4)] public TilePosition CurrentTilePos { get; set; }

    /// <summary>Told when the group sets out or turns.</summary>
    [Key(5)] public List<TilePosition>? Path { get; set; }
}
