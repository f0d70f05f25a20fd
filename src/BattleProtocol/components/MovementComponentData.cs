using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>Where a group is walking.</summary>
[MessagePackObject]
public class MovementComponentData : ComponentData
{
    [Key(1)] public MovementState MovementState { get; set; }
    [Key(2)] public List<TilePosition>? Path { get; set; } = [];
    [Key(3)] public TimeSpan ElapsedTime { get; set; }
    [Key(4)] public TimeSpan HalfOfSecondsPerTile { get; set; }

    public override void Reset()
    {
        MovementState = MovementState.OnTileCenter;
        Path?.Clear();
        ElapsedTime = default;
        HalfOfSecondsPerTile = default;
    }
}
