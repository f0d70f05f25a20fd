using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Points the tribe to a tile.</summary>
[MessagePackObject]
public class PingCommand
{
    [Key(0)] public TilePosition TilePos { get; set; }
    [Key(1)] public PingType PingType { get; set; }
}
