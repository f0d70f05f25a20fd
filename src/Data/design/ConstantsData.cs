namespace Game;

/// <summary>The "constants" sheet: the numbers that the whole game is tuned by.</summary>
public class ConstantsData
{
    public const int TermsOfServiceVersion = 1;
    public const int PrivacyPolicyVersion = 1;

    /// <summary>Creatures to hatch for <see cref="FoodForHatches"/>.</summary>
    public const int HatchesForFood = 60;

    /// <summary>Base seconds of mating, growth and incubation.</summary>
    public int DefaultCoolTime { get; set; } = 10;

    /// <summary>By the level to reach.</summary>
    public Dictionary<int, Dictionary<Define.ItemType, int>> IncubatorUpgradeItemValue { get; set; } = [];

    /// <summary>By the level to reach.</summary>
    public Dictionary<int, Dictionary<Define.ItemType, int>> NestUpgradeItemValue { get; set; } = [];

    public int NestBuildThatchCost { get; set; }
    public int NestBuildFoodBaseCost { get; set; }

    /// <summary>Added to the base for each nest beyond the first.</summary>
    public int NestBuildFoodCost { get; set; }

    /// <summary>Percent of the eggs, before all that raises it.</summary>
    public int MutationRate { get; set; }

    /// <summary>Percent of the eggs that take the better value of some stats for certain.</summary>
    public int BestEggRate { get; set; }

    /// <summary>Percent of the cases in which the better value of a stat wins in all others.</summary>
    public int BetterValueRate { get; set; }

    /// <summary>How often new looks of each tier come, from normal to legendary.</summary>
    public int[] LookTierWeights { get; set; } = [];

    /// <summary>So many eggs in a row without a look that the book lacks, and the next one has it.</summary>
    public int MostPlainEggs { get; set; }
    public int MostPlainEggsOfNewcomers { get; set; }

    /// <summary>Three loot points for each map.</summary>
    public int[] LootPointLevel { get; set; } = [];

    /// <summary>How strong the guards of a loot point are for the level shown, by map.</summary>
    public float[] LootPointStrength { get; set; } = [];

    /// <summary>Food for each level of the prey, by map.</summary>
    public int[] FoodValue { get; set; } = [];

    /// <summary>Creatures in one expedition, by incubator level.</summary>
    public int[] GroupUnitCount { get; set; } = [];

    public int[] MapBossHp { get; set; } = [];
    public int[] MapBossDamage { get; set; } = [];

    /// <summary>Free claims a day.</summary>
    public int RVPheromoneLimit { get; set; } = 3;
    public int RVMeatLimit { get; set; } = 3;
    public int RVGoldTicketLimit { get; set; } = 3;

    public int ExchangeLootRefreshLimit { get; set; } = 1;
    public int LootPointEnemyCount { get; set; } = 6;

    /// <summary>What newcomers have, beside the price of the first nest.</summary>
    public int StartFood { get; set; }
    public Dictionary<Define.ItemType, int> StartItems { get; set; } = [];

    public int FoodForTip { get; set; }
    public int FoodForHatches { get; set; }

    /// <summary>For who comes by invitation.</summary>
    public int FoodForInvited { get; set; }

    /// <summary>By the number of friends who came.</summary>
    public Dictionary<int, Item[]> InviteRewards { get; set; } = [];

    public int PersonalPointRewardLimit { get; set; } = 1;
    public int TribeShopPointMinutesPerUnit { get; set; } = 5;
    public int TribeBaseShopPoint { get; set; } = 500;

    /// <summary>What each home skin dresses.</summary>
    public Dictionary<int, HomeSkinType> HomeSkinData { get; set; } = [];

    public Define.RankingType[] visibleIndividualRanking { get; set; } = [];
    public Define.TribeLeaderBoardType[] visibleTribeRanking { get; set; } = [];

    /// <summary>0 closes the rankings.</summary>
    public int allowRanking { get; set; } = 1;

    public Dictionary<Define.RankingType, Define.RankingSortType> rankingSortType { get; set; } = [];
    public Dictionary<Define.TribeLeaderBoardType, Define.RankingSortType> rankingTribeSortType { get; set; } = [];
    public Dictionary<Define.TribeLeaderBoardType, TribeDefine.Season> rankingTribeThema { get; set; } = [];

    /// <summary>Not in the sheet: the rune tables fill it.</summary>
    public Dictionary<int, RuneData> RuneDatas { get; set; } = [];

    /// <summary>By grade, then by the rune's present level.</summary>
    public Dictionary<RuneGrade, List<RuneUpgradeCost>> RuneUpgradeCosts { get; set; } = [];

    public float[] RuneGachaProbs { get; set; } = [];
    public int[] RuneCreateCost { get; set; } = [];
    public int[] RuneGrindValue { get; set; } = [];

    public int[] PostApocalypsePromoDiscount { get; set; } = [];
    public int[] PostApocalypsePromoClawCount { get; set; } = [];

    /// <summary>0 closes the ice box.</summary>
    public int IceBoxAvailable { get; set; }

    /// <summary>0 shows the settings button, any other value hides it.</summary>
    public int NestOverviewAutoFillSettingAvailable { get; set; }

    /// <summary>Top and bottom colour for the master, diamond and platinum tier.</summary>
    public string[] RankVertexGradientHTML { get; set; } =
        ["#FFEA00", "#FB7B14", "#8BCDFF", "#3169B5", "#D97C57FF", "#B26141FF"];

    /// <summary>Bones that bring a lost mutation back.</summary>
    public Dictionary<Define.CollectionTierType, int> LostMutationCost { get; set; } = [];

    public List<int> VipExp { get; set; } = [];
    public List<VipEffect> VipEffects { get; set; } = [];
    public List<VipActiveCost> VipActiveCosts { get; set; } = [];
    public List<VipExpPurchase> VipExpPurchases { get; set; } = [];

    /// <summary>For a mail that was left too long, and for a product that is sold no more.</summary>
    public int BonesForExpired { get; set; }

    /// <summary>For half an hour of a boost that the player has for good already.</summary>
    public int BonesForBoost { get; set; }

    /// <summary>For a look that the player has for good already.</summary>
    public int EmeraldsForLook { get; set; }

    /// <summary>Presents that each player gets once.</summary>
    public Dictionary<Define.FreePromotionType, List<Item>> FreePromotions { get; set; } = [];

    /// <summary>Presents of every day.</summary>
    public Dictionary<Define.FreeRewardType, List<Item>> FreeRewards { get; set; } = [];
    public List<LevelPassData> GrowthLevelPassData { get; set; } = [];

    /// <summary>Fractions, by nest level.</summary>
    public float[] NestLevelBoostValue { get; set; } = [];

    /// <summary>Fractions, by incubator level.</summary>
    public float[] IncubatorLevelBoostValue { get; set; } = [];

    /// <summary>Egg places and also the most nests, by incubator level.</summary>
    public int[] IncubatorMaxEggCount { get; set; } = [];

    /// <summary>Room for creatures before the nests add theirs, by incubator level.</summary>
    public int[] BaseUnitCount { get; set; } = [];

    public Dictionary<int, List<int>> homeSkinSet { get; set; } = [];
    public Dictionary<int, int> homeSkinSetRequireCount { get; set; } = [];

    public int GetHomeSkinSetRequireCount(int setId) => homeSkinSetRequireCount.GetValueOrDefault(setId, 4);
}
