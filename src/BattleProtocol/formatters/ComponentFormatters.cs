/*
 * Gives the component models and the records around them their MessagePack formatters. A value
 * declared as ComponentData goes through the union formatter, whose list of types fixes which kind
 * each key means; a value declared as a concrete type has a RecordFormatter subclass of its own.
 * The namespace repeats that of the models under MessagePack.Formatters, and so the alias R is
 * needed: inside it, the plain name Zorvik would lead to the formatters' namespace instead of the
 * models'.
 */
using Zorvik.Tribe.Battle;
using R = Zorvik.Tribe.Battle.Shared.Models.V2;

namespace MessagePack.Formatters.Zorvik.Tribe.Battle.Shared.Models.V2;

// A key once given never means anything else: new kinds go to the end.
public sealed class ComponentDataFormatter() : UnionFormatter<R.ComponentData>(wideKeys: true,
    typeof(R.UnitGroupComponentData), typeof(R.PlayerBaseComponentData), typeof(R.StatusComponentData), typeof(R.CombatTurnBasedComponentData),
    typeof(R.CatapultComponentData), typeof(R.MovementComponentData), typeof(R.WallComponentData), typeof(R.WarehouseComponentData),
    typeof(R.CombatIntervalBasedComponentData), typeof(R.StructureComponentData), typeof(R.RuneComponentData), typeof(R.DefenceUnitGroupComponentData),
    typeof(R.BossComponentData), typeof(R.AlarmTowerComponentData), typeof(R.AmmoDistributorComponentData), typeof(R.BuffTowerComponentData),
    typeof(R.NoticeBoardComponentData), typeof(R.TribePortalComponentData), typeof(R.NPCUnitGroupComponentData), typeof(R.GatheringNodeComponentData),
    typeof(R.ScarecrowComponentData), typeof(R.BossRunestoneComponentData), typeof(R.FieldBuffTowerComponentData), typeof(R.PointTowerComponentData));

/// <summary>
/// These classes are empty because the type argument is all that RecordFormatter is given. Their
/// order carries no meaning, unlike that of the list above.
/// </summary>
public sealed class AlarmTowerComponentDataFormatter : RecordFormatter<R.AlarmTowerComponentData>;
public sealed class AmmoDistributorComponentDataFormatter : RecordFormatter<R.AmmoDistributorComponentData>;
public sealed class BossComponentDataFormatter : RecordFormatter<R.BossComponentData>;
public sealed class BossRunestoneComponentDataFormatter : RecordFormatter<R.BossRunestoneComponentData>;
public sealed class BuffTowerComponentDataFormatter : RecordFormatter<R.BuffTowerComponentData>;
public sealed class CatapultComponentDataFormatter : RecordFormatter<R.CatapultComponentData>;
public sealed class CombatIntervalBasedComponentDataFormatter : RecordFormatter<R.CombatIntervalBasedComponentData>;
public sealed class CombatTurnBasedComponentDataFormatter : RecordFormatter<R.CombatTurnBasedComponentData>;
/// <summary>
/// Not in the union list, so a CraftingData is handled where it is declared as such, never as a
/// ComponentData.
/// </summary>
public sealed class CraftingDataFormatter : RecordFormatter<R.CraftingData>;
public sealed class DefenceUnitGroupComponentDataFormatter : RecordFormatter<R.DefenceUnitGroupComponentData>;
public sealed class EntityDataFormatter : RecordFormatter<R.EntityData>;
public sealed class FieldBuffTowerComponentDataFormatter : RecordFormatter<R.FieldBuffTowerComponentData>;
public sealed class GatherDataFormatter : RecordFormatter<R.GatherData>;
public sealed class GatheringNodeComponentDataFormatter : RecordFormatter<R.GatheringNodeComponentData>;
public sealed class MovementComponentDataFormatter : RecordFormatter<R.MovementComponentData>;
public sealed class NPCUnitGroupComponentDataFormatter : RecordFormatter<R.NPCUnitGroupComponentData>;
public sealed class NoticeBoardComponentDataFormatter : RecordFormatter<R.NoticeBoardComponentData>;
public sealed class PlayerBaseComponentDataFormatter : RecordFormatter<R.PlayerBaseComponentData>;
/// <summary>
/// Alphabetical here but last in the union list, where its place must stay behind the older kinds.
/// </summary>
public sealed class PointTowerComponentDataFormatter : RecordFormatter<R.PointTowerComponentData>;
/// <summary>
/// Serves the lists of a ResearchLabComponentData as well as the single research inside a
/// ResearchProgress.
/// </summary>
public sealed class ResearchDataFormatter : RecordFormatter<R.ResearchData>;
public sealed class ResearchLabComponentDataFormatter : RecordFormatter<R.ResearchLabComponentData>;
/// <summary>
/// EndTime has a key but no setter, so after reading it follows from StartTime and the duration,
/// not from the number in the message.
/// </summary>
public sealed class ResearchProgressFormatter : RecordFormatter<R.ResearchProgress>;
public sealed class RuneComponentDataFormatter : RecordFormatter<R.RuneComponentData>;
public sealed class ScarecrowComponentDataFormatter : RecordFormatter<R.ScarecrowComponentData>;
/// <summary>
/// The keys of ScarecrowResult run 0, 1, 2, 4; closing the gap would move UserResults to another
/// place in the message.
/// </summary>
public sealed class ScarecrowResultFormatter : RecordFormatter<R.ScarecrowResult>;
public sealed class ScarecrowUserResultFormatter : RecordFormatter<R.ScarecrowUserResult>;
public sealed class StatusComponentDataFormatter : RecordFormatter<R.StatusComponentData>;
/// <summary>
/// The indexer of StatusData is marked to be ignored, since it needs an argument and only repeats
/// the twelve keyed properties.
/// </summary>
public sealed class StatusDataFormatter : RecordFormatter<R.StatusData>;
public sealed class StructureComponentDataFormatter : RecordFormatter<R.StructureComponentData>;
public sealed class TribePortalComponentDataFormatter : RecordFormatter<R.TribePortalComponentData>;
public sealed class UnitGroupComponentDataFormatter : RecordFormatter<R.UnitGroupComponentData>;
/// <summary>
/// WallComponentData adds no keyed values, so what tells a receiver that it is a wall is its key in
/// the union.
/// </summary>
public sealed class WallComponentDataFormatter : RecordFormatter<R.WallComponentData>;
public sealed class WarehouseComponentDataFormatter : RecordFormatter<R.WarehouseComponentData>;
