/*
 * Numbers the tribe's researches in two runs, 1 to 14 and 100 to 104; 0 has no name, so an unset
 * value matches none of them.
 */
namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>The researches of a tribe.</summary>
public enum TribeResearchType
{
    TileMax = 1,
    CraftingLine = 2,
    Wall = 3,
    Catapult = 4,
    CatapultProjectile = 5,
    CatapultSpeed = 6,
    StructureUpgradeTime = 7,
    StructureUpgradeCost = 8,
    StructureBuildingCost = 9,
    StructureRepairCost = 10,
    AtkBuffTowerMaxLevel = 11,
    DefBuffTowerMaxLevel = 12,
    DonationShopDiscount = 13,
    HQhp = 14,
    AtkBuffHour = 100,
    DefBuffHour = 101,
    Reward = 102,
    EditProfileTicket = 103,
    MoveTileTicket = 104,
}
