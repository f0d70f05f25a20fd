namespace Game;

/// <summary>What the tribe map counts with beside the tables of its server: kinds of buildings, of stones and of research.</summary>
public static partial class TribeDefine
{
    public enum BuildType
    {
        EMPTY = 0,
        RESOURCESTORAGE = 1,
        CRAFTINFSTATION = 2,
        WALL = 3,
        TRIBEPORTAL = 4,
        CATAPULT = 5,
        N_BUFFTOWER = 1001,
    }

    public enum ProjectileType
    {
        CLAWPROJECTILE = 0,
        METALPROJECTILE = 1,
    }

    public enum TribeResearch
    {
        TileCap = 0,
        CraftingQueueCap = 1,
        WallUpgrade = 2,
        CatapultUpgrade = 3,
        AmmoUpgrade = 4,
        CatapultSpeed = 5,
        BuildTimeCut = 6,
        BuildCostCut = 7,
        AtkTowerMaxLevel = 8,
        HpTowerMaxLevel = 9,
        UpgradeCostCut = 10,
        ShopDiscount = 11,
        MemberCap = 12,
        RepairCostCut = 13,
        HqHpIncrease = 14,
        AttackBuff1H = 15,
        HpBuff1H = 16,
        UpgradeBoost = 17,
        RenameToken = 18,
        TileMove = 19,
    }

    /// <summary>Creatures in a group.</summary>
    public const int TribeGroupUnitCount = 10;

    // Hit points of new buildings.
    public const int ResourceStorageHP = 30000;
    public const int CraftingStationHP = 5000;
    public const int CatapultHP = 5000;
    public const int WallHP = 30000;
    public const int TribePortalHP = 10000;

    /// <summary>One for each tribe that holds land.</summary>
    public static IReadOnlyList<System.Drawing.Color> TribeOccupyColor { get; } =
        Palette("FF6969 FAD66B 6F76E0 EBA2F1 F89672 B47850 A672CA 4E82B4 CB9F3E 696969 DCDCDC 414141 B73737 9A43FF FF6CAE");

    public static System.Numerics.Vector3 TribeFieldPosOffSet { get; } = new(500, 0, 0);
}
