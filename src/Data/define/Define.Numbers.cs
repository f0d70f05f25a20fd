namespace Game;

/// <summary>The constants of the whole game.</summary>
public static partial class Define
{
    /// <summary>Stands for "never set" among stored preferences.</summary>
    public const int LocalDataNull = int.MinValue;

    /// <summary>Render layer of a creature at home.</summary>
    public const int DefaultLayer = 0;

    /// <summary>Render layer of a creature that is shown closely.</summary>
    public const int ShowLayer = 9;

    /// <summary>Drawing order that everything on the field starts from.</summary>
    public const int FieldDefaultSortingValue = -18000;

    /// <summary>Pictures of an animated skin.</summary>
    public const int AnimationSkinFrameCount = 15;

    /// <summary>Tags that a player can give to creatures.</summary>
    public const int DefaultTagCount = 8;

    /// <summary>Levels of the field.</summary>
    public const int MapMaxLevel = 5;

    /// <summary>Seconds until an emptied loot point fills again.</summary>
    public const int LootPointRespawnTime = 79200;

    /// <summary>Seconds that a raid boss rests after a raid.</summary>
    public const int RaidBossRecoveryTime = 3600;

    /// <summary>Badges that fit on a profile.</summary>
    public const int RepresentativeBadgeMaxCount = 5;

    /// <summary>Tickets that a new name costs.</summary>
    public const int RequireNameChangeRvTicket = 50;

    /// <summary>Rewards that fit into the mailbox.</summary>
    public const int NewsLetterLimitValue = 100;

    public const int TribeServerMaxPopulation = 100;

    /// <summary>A tribe's language when it speaks all.</summary>
    public const int AllLanguageIndex = 99;

    /// <summary>Days after which an absent leader can be replaced.</summary>
    public const int LeaderInactiveValue = 7;

    /// <summary>Donation points that a day can bring.</summary>
    public const int TodayDonationPointLimit = 30000;

    /// <summary>Shards for one heart.</summary>
    public const int HeartCreateCost = 30;

    public const int MutationRV_Value = 3;

    public const int DefaultMutationRate = 3;

    public const int MutationPheromone_Value = 6;

    /// <summary>Seconds until a loot point can be looted again, by the level of the field.</summary>
    public static IReadOnlyList<int> LootPointRecoveryTime { get; } = [86400, 43200, 21600, 10800, 3600];

    /// <summary>
    /// Steps at which lessons are over: [0] the first one, [1] that of the second nest, [2] that of breeding, and [3] the last one, that of
    /// looting.
    /// </summary>
    public static IReadOnlyList<int> TutorialEndCount { get; } = [17, 25, 26, 27];

    /// <summary>The step of the lessons at which the second nest is to be built.</summary>
    public const int SecondNestStep = 21;

    /// <summary>Creatures that hatch in the first lesson.</summary>
    public const int LessonCreatures = 2;

    public static IReadOnlyList<int> BaseUnitCount { get; } = [55, 90, 125, 160, 195, 230];

    public static IReadOnlyList<int> TribePopulation { get; } = [10, 20, 30, 40, 50, 60, 70, 80, 90, 100];

    /// <summary>Price of a tribe's next name or tag; the first change is free.</summary>
    public static IReadOnlyList<int> TribeNameOrTagChangeCost { get; } = [10, 20, 30, 40, 50];

    /// <summary>Best level at which each rune slot opens.</summary>
    public static IReadOnlyList<int> RuneUnlockLevel { get; } = [50, 60, 70, 100, 150];

    /// <summary>How far the view follows a finger, by the player's setting.</summary>
    public static IReadOnlyList<float> cameraMoveSpeedOptions { get; } = [1, 1.5f, 2];

    /// <summary>Donation points for one piece.</summary>
    public static IReadOnlyDictionary<ItemType, int> DonationValue { get; } = new Dictionary<ItemType, int>
    {
        [ItemType.Thatch] = 3,
        [ItemType.Hide] = 3,
        [ItemType.Claw] = 6,
        [ItemType.Metal] = 12,
        [ItemType.RealMetal] = 24,
        [ItemType.Wood] = 3,
        [ItemType.Stone] = 3,
    };

    public static IReadOnlyDictionary<CollectionTierType, int> SearchingCostForTier { get; } =
        new Dictionary<CollectionTierType, int>
        {
            [CollectionTierType.Normal] = 30,
            [CollectionTierType.Rare] = 50,
            [CollectionTierType.Epic] = 100,
            [CollectionTierType.Unique] = 300,
            [CollectionTierType.Legendary] = 400,
            [CollectionTierType.Mystery] = 500,
            [CollectionTierType.Limited] = 500,
        };
}
