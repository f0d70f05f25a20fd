using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Collects what a group has gathered.</summary>
[MessagePackObject]
public class ClaimGatheredCommand
{
    [Key(0)] public int TargetNodeEntityId { get; set; }
    [Key(1)] public int UnitGroupEntityId { get; set; }
}
