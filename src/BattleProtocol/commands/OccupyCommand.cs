using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Takes a tile for the tribe.</summary>
[MessagePackObject]
public class OccupyCommand
{
    [Key(0)] public TilePosition Position { get; set; }
}
