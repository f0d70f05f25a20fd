using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Builds a structure.</summary>
[MessagePackObject]
public class BuildCommand
{
    [Key(1)] public TilePosition Position { get; set; }
    [Key(2)] public TribeStructureType BuildType { get; set; }
}
