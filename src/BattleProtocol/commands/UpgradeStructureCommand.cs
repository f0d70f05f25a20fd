using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Improves a base.</summary>
[MessagePackObject]
public class UpgradeStructureCommand
{
    [Key(0)] public int TargetEntityId { get; set; }
    [Key(1)] public PlayerBaseUpgradeType PlayerBaseUpgradeType { get; set; }
}
