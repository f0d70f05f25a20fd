using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Game;

/// <summary>The rules of the tribe map. Its server sends them as JSON when the player joins.</summary>
public class TribeProperty
{
    public Dictionary<GatheringType, GatheringNodeProperty> GatheringNodeProperties { get; set; } = [];

    /// <summary>Until an emptied one comes back.</summary>
    public TimeSpan GatheringNodeRest { get; set; }

    /// <summary>Time for one piece.</summary>
    public Dictionary<TribeItemType, TimeSpan> ItemGatherRateProperties { get; set; } = [];

    /// <summary>From the end of one boss to the stone that announces the next.</summary>
    public TimeSpan FieldBossRest { get; set; }
    public TimeSpan FieldBossNotice { get; set; }
    public TimeSpan FieldBossStay { get; set; }
    public int FieldBossHpPerLevel { get; set; }
    public int FieldBossDamagePerLevel { get; set; }

    /// <summary>The last rank of each step, and what it receives.</summary>
    public List<(int, int)> FieldBossRewardTable { get; set; } = [];

    /// <summary>Item, amount and probability.</summary>
    public List<(TribeItemType, int, float)> FieldBossDropTable { get; set; } = [];

    public Dictionary<TribeItemType, CraftingData> CraftTable { get; set; } = [];
    public Dictionary<TribeAmmoType, float> AmmoDamageTable { get; set; } = [];

    /// <summary>In tiles.</summary>
    public Dictionary<TribeStructureType, int> StructureRangeTable { get; set; } = [];

    // Tables with two keys are read by kind first, then by level.
    public Dictionary<TribeStructureType, Dictionary<int, TimeSpan>> StructureIntervalTable { get; set; } = [];
    public Dictionary<PlayerBaseUpgradeType, Dictionary<int, Dictionary<TribeItemType, int>>> PlayerBaseUpgradeTable { get; set; } = [];
    public Dictionary<PlayerBaseUpgradeType, Dictionary<int, float>> PlayerBaseTable { get; set; } = [];
    public Dictionary<TribeStructureType, Dictionary<int, Dictionary<TribeItemType, int>>> StructureUpgradeTable { get; set; } = [];
    public Dictionary<TribeStructureType, Dictionary<int, int>> StructureHPTable { get; set; } = [];

    public int BaseScarecrowHp { get; set; }
    public float ScarecrowHpGrowthRate { get; set; }

    /// <summary>The length of a practice.</summary>
    public TimeSpan ScarecrowRun { get; set; }

    /// <summary>From the end of one practice to the next.</summary>
    public TimeSpan ScarecrowRest { get; set; }

    /// <summary>Damage that earns each row of the reward table.</summary>
    public List<float> ScarecrowUserRewardTierByDamage { get; set; } = [];
    public List<Dictionary<TribeItemType, int>> ScarecrowUserRewardTable { get; set; } = [];
    public Dictionary<int, Dictionary<TribeItemType, int>> ScarecrowTribeRewardTable { get; set; } = [];

    public Dictionary<TribeBuffTowerType, Dictionary<int, BuffData>> BuffTowerTable { get; set; } = [];
    /// <summary>Until a beaten one comes back.</summary>
    public TimeSpan NPCRest { get; set; }
    public int NPCLeastLevel { get; set; }
    public int NPCMostLevel { get; set; }
    public List<Item> NPCDropTable { get; set; } = [];
    public Dictionary<TribeAmmoType, int> CatapultMaxAmmo { get; set; } = [];

    public TimeSpan StructureRepairTime { get; set; }
    public TimeSpan StructureDemolitionTime { get; set; }
    public TimeSpan StructureBurnInterval { get; set; }
    public float StructureBurnDamage { get; set; }
    public float StructureDamageRate { get; set; }
    public TimeSpan WarehouseKillSwitchTime { get; set; }
    public float WarehouseLootingRate { get; set; }
    public float StructureRepairCost { get; set; }
    public int CraftMaxQueue { get; set; }
    public int CraftMaxLine { get; set; }
    public int MaxTile { get; set; }
    public int FieldMinEmptyTile { get; set; }
    public int PlayerBaseFirstTrophies { get; set; }

    /// <summary>As many as the loser loses.</summary>
    public int PlayerBaseTrophiesForVictory { get; set; }
    public TimeSpan PlayerBaseMoveCoolTime { get; set; }
    public int PlayerBaseMoveFree { get; set; }
    public int PlayerBaseMaxSupport { get; set; }
}

public class GatheringNodeProperty
{
    public bool IsBasic { get; set; } = true;

    /// <summary>Nodes of this kind on one field.</summary>
    public int SpawnCount { get; set; } = 1;
    public int MaxLevel { get; set; } = 1;

    /// <summary>Capacity, counted as time of gathering.</summary>
    public TimeSpan CapacityPerLevel { get; set; } = TimeSpan.FromHours(2);
    public Dictionary<TribeItemType, (int, float)> GatherableItemsCountAndProbabilities { get; set; } = [];

    /// <summary>Time for one piece of the main item.</summary>
    public TimeSpan MainGatheringRate { get; set; }
}
