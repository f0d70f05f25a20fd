using Zorvik.Tribe.Battle;
using R = Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace MessagePack.Formatters.Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

public sealed class BattleDamageMessageFormatter : BroadcastFormatter<R.BattleDamageMessage>;
public sealed class BattleUpdateMessageFormatter : BroadcastFormatter<R.BattleUpdateMessage>;
public sealed class BuffUpdateMessageFormatter : BroadcastFormatter<R.BuffUpdateMessage>;
public sealed class CatapultFireMessageFormatter : BroadcastFormatter<R.CatapultFireMessage>;
public sealed class FieldInboxMessageFormatter : RecordFormatter<R.FieldInboxMessage>;
public sealed class IdentityUpdateMessageFormatter : BroadcastFormatter<R.IdentityUpdateMessage>;
public sealed class InventoryUpdateMessageFormatter : BroadcastFormatter<R.InventoryUpdateMessage>;
public sealed class MarkMessageFormatter : BroadcastFormatter<R.MarkMessage>;
public sealed class PingMessageFormatter : BroadcastFormatter<R.PingMessage>;
public sealed class PlayerBaseBattleUpdateMessageFormatter : BroadcastFormatter<R.PlayerBaseBattleUpdateMessage>;
public sealed class PlayerBaseKickMessageFormatter : RecordFormatter<R.PlayerBaseKickMessage>;
public sealed class PlayerBaseSkinUpdateMessageFormatter : BroadcastFormatter<R.PlayerBaseSkinUpdateMessage>;
public sealed class PlayerBaseUnitUpdateMessageFormatter : BroadcastFormatter<R.PlayerBaseUnitUpdateMessage>;
public sealed class RuneActiveMessageFormatter : BroadcastFormatter<R.RuneActiveMessage>;
public sealed class SpawnBossMessageFormatter : BroadcastFormatter<R.SpawnBossMessage>;
public sealed class SpawnDefenceMessageFormatter : BroadcastFormatter<R.SpawnDefenceMessage>;
public sealed class SpawnNPCMessageFormatter : BroadcastFormatter<R.SpawnNPCMessage>;
public sealed class StructureUpdateMessageFormatter : BroadcastFormatter<R.StructureUpdateMessage>;
public sealed class TileUpdateMessageFormatter : BroadcastFormatter<R.TileUpdateMessage>;
public sealed class UserInventoryUpdateMessageFormatter : RecordFormatter<R.UserInventoryUpdateMessage>;
public sealed class WarehouseCraftUpdateMessageFormatter : BroadcastFormatter<R.WarehouseCraftUpdateMessage>;
public sealed class WarehouseKillSwitchUpdateMessageFormatter : BroadcastFormatter<R.WarehouseKillSwitchUpdateMessage>;
public sealed class WarehouseTileUpdateMessageFormatter : BroadcastFormatter<R.WarehouseTileUpdateMessage>;
