using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Gives a tile up.</summary>
[MessagePackObject]
public class NeutralizationCommand
{
    [Key(0)] public TilePosition Position { get; set; }
}
