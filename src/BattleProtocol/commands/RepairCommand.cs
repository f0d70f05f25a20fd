using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Repairs a structure.</summary>
[MessagePackObject]
public class RepairCommand
{
    [Key(0)] public int TargetEntityId { get; set; }
}
