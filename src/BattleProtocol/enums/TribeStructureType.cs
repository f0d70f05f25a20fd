/*
 * Numbers the structures in runs from 100, 200 and 300. None is -1, so an unset value, 0, is
 * neither None nor a structure. The numbers 200 and 201 match those in TribeBuffTowerType.
 */
namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>The structures of the tribe map, numbered like their items.</summary>
public enum TribeStructureType
{
    None = -1,
    StructurePlayerBase = 100,
    StructureWarehouse = 101,
    StructureWall = 102,
    StructureCatapult = 103,
    StructureAmmoDistributor = 104,
    StructureAlarmTower = 105,
    StructureNoticeBoard = 106,
    StructureTunnel = 107,
    StructureResearch = 108,
    StructureScarecrow = 109,
    StructureBuffTowerDamage = 200,
    StructureBuffTowerHp = 201,
    BreedingBuffTower = 300,
    HatchingBuffTower = 301,
    GrowthBuffTower = 302,
    PointTower = 303,
}
