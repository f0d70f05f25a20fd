using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Commands;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

// One envelope for each command, alike but for what it holds.

[MessagePackObject]
public sealed class SpawnCommandWrapper : CommandUnion
{
    [Key(4)] public SpawnCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class MovementCommandWrapper : CommandUnion
{
    [Key(4)] public MovementCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class OccupyCommandWrapper : CommandUnion
{
    [Key(4)] public OccupyCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class BuildCommandWrapper : CommandUnion
{
    [Key(4)] public BuildCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class MovePlayerBaseCommandWrapper : CommandUnion
{
    [Key(4)] public MovePlayerBaseCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class RecallCommandWrapper : CommandUnion
{
    [Key(4)] public RecallCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class StopMovementCommandWrapper : CommandUnion
{
    [Key(4)] public int EntityId { get; set; }
}

[MessagePackObject]
public sealed class AddUnitBaseCommandWrapper : CommandUnion
{
    [Key(4)] public AddUnitBaseCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class DemolitionCommandWrapper : CommandUnion
{
    [Key(4)] public DemolitionCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class CraftingCommandWrapper : CommandUnion
{
    [Key(4)] public CraftingCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class CancelCraftingCommandWrapper : CommandUnion
{
    [Key(4)] public CancelCraftingCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class TribePortalCommandWrapper : CommandUnion
{
    [Key(4)] public TribePortalCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class NoticeBoardCommandWrapper : CommandUnion
{
    [Key(4)] public NoticeBoardCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class ChargeAmmoCommandWrapper : CommandUnion
{
    [Key(4)] public ChargeAmmoCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class RepairCommandWrapper : CommandUnion
{
    [Key(4)] public RepairCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class RemoveUnitBaseCommandWrapper : CommandUnion
{
    [Key(4)] public RemoveUnitBaseCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class UpgradeStructureCommandWrapper : CommandUnion
{
    [Key(4)] public UpgradeStructureCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class NeutralizationCommandWrapper : CommandUnion
{
    [Key(4)] public NeutralizationCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class PingCommandWrapper : CommandUnion
{
    [Key(4)] public PingCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class AddMarkCommandWrapper : CommandUnion
{
    [Key(4)] public AddMarkCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class RemoveMarkCommandWrapper : CommandUnion
{
    [Key(4)] public RemoveMarkCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class UsePlayerBaseCommandWrapper : CommandUnion
{
    [Key(4)] public UsePlayerBaseCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class BurstCallCommandWrapper : CommandUnion
{
    [Key(4)] public BurstCallCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class ClaimGatheredCommandWrapper : CommandUnion
{
    [Key(4)] public ClaimGatheredCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class ScheduleScarecrowCommandWrapper : CommandUnion
{
    [Key(4)] public ScheduleScarecrowCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class ClaimPointTowerCommandWrapper : CommandUnion
{
    [Key(4)] public ClaimPointTowerCommand? Command { get; set; }
}

[MessagePackObject]
public sealed class ChatCommandWrapper : CommandUnion
{
    [Key(4)] public ChatCommand? Command { get; set; }
}
