using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>A way that a group is walking, as the server keeps it.</summary>
[MessagePackObject]
public class ActiveMovement
{
    [Key(0)] public int UnitGroupId { get; set; }
    [Key(1)] public List<TilePosition>? ActivePath { get; set; }
    [Key(2)] public TimeSpan ElapsedTime { get; set; }
    [Key(3)] public TilePosition? LastSteppedPos { get; set; }
}
