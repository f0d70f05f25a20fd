using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Marks a tile for the tribe.</summary>
[MessagePackObject]
public class AddMarkCommand
{
    [Key(0)] public MarkType MarkType { get; set; }
    [Key(1)] public TilePosition Position { get; set; }
}
