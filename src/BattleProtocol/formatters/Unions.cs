using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Models.Event;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace MessagePack.Formatters.Zorvik.Tribe.Battle.Shared.Models.Unions;

// A key once given never means anything else: new kinds go to the end.

public sealed class BroadcastedMessageUnionFormatter() : UnionFormatter<BroadcastedMessageUnion>(wideKeys: false,
    typeof(MovementMessage), typeof(SpawnMessage), typeof(WarehouseTileUpdateMessage), typeof(BuildMessage), typeof(CatapultFireMessage),
    typeof(AmmoUpdateMessage), typeof(RemoveEntityMessage), typeof(StopMovementMessage), typeof(InventoryUpdateMessage), typeof(PingMessage),
    typeof(MarkMessage), typeof(IdentityUpdateMessage), typeof(WarehouseKillSwitchUpdateMessage), typeof(StructureUpdateMessage), typeof(ChatMessage),
    typeof(BattleUpdateMessage), typeof(TileUpdateMessage), typeof(RuneActiveMessage), typeof(BattleDamageMessage), typeof(BuffUpdateMessage),
    typeof(SpawnDefenceMessage), typeof(PlayerBaseUnitUpdateMessage), typeof(SpawnBossMessage), typeof(WarehouseCraftUpdateMessage),
    typeof(NoticeBoardUpdateMessage), typeof(TeleportMessage), typeof(SpawnNPCMessage), typeof(GatherNodeSpawnMessage), typeof(GatherTickMessage),
    typeof(GatherNodeUpdateMessage), typeof(PlayerBaseBattleUpdateMessage), typeof(PlayerBaseSkinUpdateMessage), typeof(ScarecrowLevelUpMessage),
    typeof(ScarecrowChangeStatusMessage), typeof(ScarecrowScheduledMessage), typeof(BossRunestoneSpawnMessage), typeof(PointTowerClaimedMessage));

public sealed class CommandUnionFormatter() : UnionFormatter<CommandUnion>(wideKeys: true,
    typeof(SpawnCommandWrapper), typeof(MovementCommandWrapper), typeof(OccupyCommandWrapper), typeof(BuildCommandWrapper),
    typeof(MovePlayerBaseCommandWrapper), typeof(RecallCommandWrapper), typeof(StopMovementCommandWrapper), typeof(AddUnitBaseCommandWrapper),
    typeof(DemolitionCommandWrapper), typeof(CraftingCommandWrapper), typeof(CancelCraftingCommandWrapper), typeof(TribePortalCommandWrapper),
    typeof(NoticeBoardCommandWrapper), typeof(ChargeAmmoCommandWrapper), typeof(RepairCommandWrapper), typeof(RemoveUnitBaseCommandWrapper),
    typeof(UpgradeStructureCommandWrapper), typeof(NeutralizationCommandWrapper), typeof(PingCommandWrapper), typeof(AddMarkCommandWrapper),
    typeof(RemoveMarkCommandWrapper), typeof(UsePlayerBaseCommandWrapper), typeof(BurstCallCommandWrapper), typeof(ClaimGatheredCommandWrapper),
    typeof(ScheduleScarecrowCommandWrapper), typeof(ClaimPointTowerCommandWrapper));

public sealed class DataRequestUnionFormatter() : UnionFormatter<DataRequestUnion>(wideKeys: false,
    typeof(GatheringNodeDataRequest), typeof(TribePropertiesRequest), typeof(ScarecrowResultRequest), typeof(BossDamageRequest));

public sealed class DataResponseUnionFormatter() : UnionFormatter<DataResponseUnion>(wideKeys: false,
    typeof(GatheringNodeDataResponse), typeof(TribePropertiesResponse), typeof(ScarecrowResultResponse), typeof(BossDamageResponse));

public sealed class EventUserUnionFormatter() : UnionFormatter<EventUserUnion>(wideKeys: true, typeof(EventUserPoint));
