using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Takes a relic for the tribe.</summary>
[MessagePackObject]
public class ClaimPointTowerCommand
{
    [Key(0)] public int TargetEntityId { get; set; }
}
