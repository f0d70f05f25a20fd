using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Sends a defending group home.</summary>
[MessagePackObject]
public class RemoveUnitBaseCommand
{
    [Key(0)] public int TargetEntityId { get; set; }
    [Key(1)] public int TargetBaseEntityId { get; set; }
}
