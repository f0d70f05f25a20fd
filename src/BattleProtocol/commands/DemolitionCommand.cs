using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Tears a structure down; a warehouse that is already being torn down stays.</summary>
[MessagePackObject]
public class DemolitionCommand
{
    [Key(0)] public int TargetEntityId { get; set; }
}
