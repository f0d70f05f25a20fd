/*
 * Gives the enums that travel in messages their formatters, each an empty class that hands its
 * enum to the shared EnumFormatter. The alias E reaches the enums from a namespace that itself
 * contains the name Zorvik.
 */
using Zorvik.Tribe.Battle;
using E = Zorvik.Tribe.Battle.Shared.Enums;

namespace MessagePack.Formatters.Zorvik.Tribe.Battle.Shared.Enums;

public sealed class DamageSourceTypeFormatter : EnumFormatter<E.DamageSourceType>;
/// <summary>
/// A flags enum, so a value may be a sum without a name, such as 3 for Critical with Skill.
/// </summary>
public sealed class DamageVisualTypeFormatter : EnumFormatter<E.DamageVisualType>;
public sealed class GatheringTypeFormatter : EnumFormatter<E.GatheringType>;
public sealed class MarkTypeFormatter : EnumFormatter<E.MarkType>;
public sealed class MovementEventTypeFormatter : EnumFormatter<E.MovementEventType>;
public sealed class MovementStateFormatter : EnumFormatter<E.MovementState>;
public sealed class PingTypeFormatter : EnumFormatter<E.PingType>;
public sealed class PlayerBaseUpgradeTypeFormatter : EnumFormatter<E.PlayerBaseUpgradeType>;
public sealed class ResearchTypeFormatter : EnumFormatter<E.ResearchType>;
public sealed class StructureUpdateTypeFormatter : EnumFormatter<E.StructureUpdateType>;
public sealed class TileFlagFormatter : EnumFormatter<E.TileFlag>;
public sealed class TileStateFormatter : EnumFormatter<E.TileState>;
public sealed class TribeAmmoTypeFormatter : EnumFormatter<E.TribeAmmoType>;
public sealed class TribeBuffTowerTypeFormatter : EnumFormatter<E.TribeBuffTowerType>;
public sealed class TribeItemTypeFormatter : EnumFormatter<E.TribeItemType>;
public sealed class TribeRoleFormatter : EnumFormatter<E.TribeRole>;
/// <summary>
/// The values run from -1 to 303, so neither an unsigned number nor a single byte could hold them.
/// </summary>
public sealed class TribeStructureTypeFormatter : EnumFormatter<E.TribeStructureType>;
public sealed class FieldInboxTypeFormatter : EnumFormatter<E.FieldInboxType>;
/// <summary>
/// This enum lives in Models, outside the alias E. Without global::, Zorvik would be looked up
/// under MessagePack.Formatters.
/// </summary>
public sealed class UserErrorTypeFormatter : EnumFormatter<global::Zorvik.Tribe.Battle.Shared.Models.UserErrorType>;
