using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Moves the own base.</summary>
[MessagePackObject]
public class MovePlayerBaseCommand
{
    [Key(0)] public TilePosition Position { get; set; }
}
