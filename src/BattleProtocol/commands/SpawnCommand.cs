using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Sends a creature out onto the map.</summary>
[MessagePackObject]
public class SpawnCommand
{
    [Key(1)] public List<int>? UnitIds { get; set; }
    [Key(2)] public TilePosition Position { get; set; }
    [Key(3)] public int RunePresetId { get; set; }
}
