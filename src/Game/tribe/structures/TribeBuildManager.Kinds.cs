namespace Game;

/// <summary>What can stand on the map: a register, a template and a builder for each kind.</summary>
public partial class TribeBuildManager
{
    public Register<Warehouse> WarehouseDictionary { get; } = [];
    public Register<TribeBase> TribeBaseDictionary { get; } = [];
    public Register<Wall> WallDictionary { get; } = [];
    public Register<TribePortal> TribePortalDictionary { get; } = [];
    public Register<TribeCatapult> CatapultDictionary { get; } = [];
    public Register<NoticeBoard> NoticeBoardDictionary { get; } = [];
    public Register<AmmoDistributor> AmmoDistributorDictionary { get; } = [];
    public Register<TribeBuffTower> TribeBuffTowerDictionary { get; } = [];
    public Register<Tribe_FieldBuffTower> FieldBuffTowerDictionary { get; } = [];
    public Register<AlarmTower> AlarmTowerDictionary { get; } = [];
    public Register<TribeFieldBoss> TribeFieldBossDictionary { get; } = [];
    public Register<GatheringNode> ResourceNodeDictionary { get; } = [];
    public Register<Scarecrow> ScarecrowDictionary { get; } = [];
    public Register<TribeBossSummonStone> TribeBossSummonStoneDictionary { get; } = [];
    public Register<PointTower> PointTowerDictionary { get; } = [];
    public Register<ResearchLab> ResearchLabDictionary { get; } = [];

    readonly Dictionary<Type, Func<Site, ComponentData, TribeEntity?>> _builders = [];

    public TribeBuildManager()
    {
        _registers = GetAllBuildingDictionaries();
        On<PlayerBaseComponentData>(BuildBase);
        On<WarehouseComponentData>(BuildWareHouse);
        On<WallComponentData>(BuildWall);
        On<TribePortalComponentData>(BuildTribePortal);
        On<CatapultComponentData>(BuildCatapult);
        On<NoticeBoardComponentData>(BuildNoticeBoard);
        On<AmmoDistributorComponentData>(BuildAmmoDistributor);
        On<BuffTowerComponentData>(BuildTribeBuffTower);
        On<FieldBuffTowerComponentData>(BuildFieldBuffTower);
        On<AlarmTowerComponentData>(BuildAlarmTower);
        On<BossComponentData>(SpawnFieldBoss);
        On<GatheringNodeComponentData>(SpawnResourceNode);
        On<ScarecrowComponentData>(BuildScarecrow);
        On<BossRunestoneComponentData>(SpawnTribeBossSummonStone);
        On<PointTowerComponentData>(BuildPointTower);
        On<ResearchLabComponentData>(BuildResearchLab);

        void On<T>(Func<Site, T, TribeEntity?> build) where T : ComponentData => _builders.Add(typeof(T), (site, data) => build(site, (T)data));
    }

    /// <summary>Where several things stand on one tile, the first of these kinds is the one that counts.</summary>
    IRegister[] GetAllBuildingDictionaries() =>
    [
        WarehouseDictionary, TribeBaseDictionary, WallDictionary, TribePortalDictionary, CatapultDictionary, NoticeBoardDictionary, AmmoDistributorDictionary,
        TribeBuffTowerDictionary, FieldBuffTowerDictionary, AlarmTowerDictionary, TribeFieldBossDictionary, ResourceNodeDictionary, ScarecrowDictionary,
        TribeBossSummonStoneDictionary, PointTowerDictionary, ResearchLabDictionary,
    ];

    TribeBase? BuildBase(Site site, PlayerBaseComponentData playerBaseData)
    {
        if (site.EntityData.UserId == Me.Id) RememberOwnBase(playerBaseData);
        return BuildStructure("TribeBasePrefab", TribeBaseDictionary, site, playerBaseData);
    }

    Warehouse? BuildWareHouse(Site site, WarehouseComponentData warehouseData) => BuildStructure("Tribe_WareHouse", WarehouseDictionary, site, warehouseData);

    Wall? BuildWall(Site site, WallComponentData wallData)
    {
        var wall = BuildStructure("Tribe_Wall", WallDictionary, site, wallData);
        wall?.InitWall();
        return wall;
    }

    TribePortal? BuildTribePortal(Site site, TribePortalComponentData portalData) => BuildStructure("Tribe_Portal", TribePortalDictionary, site, portalData);

    TribeCatapult? BuildCatapult(Site site, CatapultComponentData catapultData) => BuildStructure("Tribe_Catapult", CatapultDictionary, site, catapultData);

    NoticeBoard? BuildNoticeBoard(Site site, NoticeBoardComponentData noticeData) =>
        BuildStructure("Tribe_NoticeBoard", NoticeBoardDictionary, site, noticeData);

    AmmoDistributor? BuildAmmoDistributor(Site site, AmmoDistributorComponentData ammoData) =>
        BuildStructure("Tribe_AmmoDistributor", AmmoDistributorDictionary, site, ammoData);

    TribeBuffTower? BuildTribeBuffTower(Site site, BuffTowerComponentData buffTowerData) =>
        BuildStructure(buffTowerData.StructureType == TribeStructureType.StructureBuffTowerHp ? "Tribe_HpBuffTower" : "Tribe_DamageBuffTower",
            TribeBuffTowerDictionary, site, buffTowerData);

    Tribe_FieldBuffTower? BuildFieldBuffTower(Site site, FieldBuffTowerComponentData fieldBuffTowerComponentData) =>
        BuildStructure("Tribe_FieldBuffTower", FieldBuffTowerDictionary, site, fieldBuffTowerComponentData);

    AlarmTower? BuildAlarmTower(Site site, AlarmTowerComponentData alarmTowerData) =>
        BuildStructure("Tribe_AlarmTower", AlarmTowerDictionary, site, alarmTowerData);

    TribeFieldBoss? SpawnFieldBoss(Site site, BossComponentData bossData) => BuildStructure("TribeFieldBoss", TribeFieldBossDictionary, site, bossData);

    GatheringNode? SpawnResourceNode(Site site, GatheringNodeComponentData gatheringNodeComponentData) =>
        BuildStructure("Tribe_GatheringNode", ResourceNodeDictionary, site, gatheringNodeComponentData);

    Scarecrow? BuildScarecrow(Site site, ScarecrowComponentData scarecrowData) => BuildStructure("Tribe_Scarecrow", ScarecrowDictionary, site, scarecrowData);

    TribeBossSummonStone? SpawnTribeBossSummonStone(Site site, BossRunestoneComponentData bossRunestoneComponentData) =>
        BuildStructure("Tribe_BossSummonStone", TribeBossSummonStoneDictionary, site, bossRunestoneComponentData);

    PointTower? BuildPointTower(Site site, PointTowerComponentData pointTowerComponentData) =>
        BuildStructure("Tribe_PointTower", PointTowerDictionary, site, pointTowerComponentData);

    ResearchLab? BuildResearchLab(Site site, ResearchLabComponentData researchLabData) =>
        BuildStructure("Tribe_ResearchLab", ResearchLabDictionary, site, researchLabData);
}
