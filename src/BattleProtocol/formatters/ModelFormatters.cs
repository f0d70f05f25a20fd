using Zorvik.Tribe.Battle;
using R = Zorvik.Tribe.Battle.Shared.Models;

namespace MessagePack.Formatters.Zorvik.Tribe.Battle.Shared.Models;

public sealed class ActiveMovementFormatter : RecordFormatter<R.ActiveMovement>;
public sealed class BattleParameterFormatter : RecordFormatter<R.BattleParameter>;
public sealed class CraftingCompleteInfoFormatter : RecordFormatter<R.CraftingCompleteInfo>;
public sealed class CraftingInfoFormatter : RecordFormatter<R.CraftingInfo>;
public sealed class FieldDetailsFormatter : RecordFormatter<R.FieldDetails>;
public sealed class FieldJoinResultFormatter : RecordFormatter<R.FieldJoinResult>;
public sealed class GatheringUnitInfoFormatter : RecordFormatter<R.GatheringUnitInfo>;
public sealed class MovementInfoFormatter : RecordFormatter<R.MovementInfo>;
public sealed class PercentageValueFormatter : RecordFormatter<R.PercentageValue>;
public sealed class PlayerFormatter : RecordFormatter<R.Player>;
public sealed class RuneBuffInfoFormatter : RecordFormatter<R.RuneBuffInfo>;
public sealed class RuneEffectInfoFormatter : RecordFormatter<R.RuneEffectInfo>;
public sealed class RuneInfoFormatter : RecordFormatter<R.RuneInfo>;
public sealed class SkinInfoFormatter : RecordFormatter<R.SkinInfo>;
public sealed class TileInfoFormatter : RecordFormatter<R.TileInfo>;
public sealed class TowerBuffInfoFormatter : RecordFormatter<R.TowerBuffInfo>;
public sealed class TribeInfoFormatter : RecordFormatter<R.TribeInfo>;
public sealed class TribeMemberInfoFormatter : RecordFormatter<R.TribeMemberInfo>;
public sealed class TribeTechFormatter : RecordFormatter<R.TribeResearch>;
public sealed class TribeSymbolFormatter : RecordFormatter<R.TribeSymbol>;
public sealed class UnitGroupsDataFormatter : RecordFormatter<R.UnitGroupsData>;
public sealed class UserDamageFormatter : RecordFormatter<R.UserDamage>;
public sealed class UserErrorMessageFormatter : RecordFormatter<R.UserErrorMessage>;
public sealed class VipBuffInfoFormatter : RecordFormatter<R.VipBuffInfo>;
