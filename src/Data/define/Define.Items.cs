namespace Game;

public static partial class Define
{
    /// <summary>Everything that a player can hold or be given.</summary>
    public enum ItemType
    {
        Food, Bone, Thatch, Hide, Claw, Metal, Egg, RaidItem, Pheromone, GoldTicket, RedPheromone,
        LootRefreshTicket, Ammonite, IceBox, LootFastMoveTicket, RuneSummonTicket, RunePowder, RealMetal, Wood,
        Stone, Soul, VIP, Heart, HeartShard, GreenPheromone,
        Pass = 62, Fever,
        MiniGameCoin = 100, MiniGameTripleTileShuffle, MiniGameTripleTileAuto, MiniGameTripleTileUndo,
        GoldBone = 200, Bubble, GoldClaw, FlowerAmber, Emerald,
        BoardDice = 300, BoardGoldDice, BoardCoin,
        BestHunterCoin = 305, BestHunterPoint,
        ResourceWeekPoint = 310, ResourceWeekThatch, ResourceWeekHide, ResourceWeekClaw, ResourceWeekCrystal,
        Emoji = 400, ProfileSkin,
        LevelPass = 501,
        RollingProduct = 602,
        CustomItem = 700,
        CoolTimeFever = 1000, MutationRateFever, MeatFever, MovingSpeedFever,
        Medal = 2000, HomeSkin,
        BaseMoveTicket = 3000, BaseBubble8, BaseBubble24, BaseRepairKit, RenameTicket,
        GoldenHammer = 4000, GoldenMeat, GoldenPheromone, GoldenItemSet,
        GradeEggSelection = 10000, AnimationSkinABSelection, CollectionEggSelection,
    }

    /// <summary>Kinds of egg.</summary>
    public enum EggType
    {
        NORMAL, STAT, COLOR, PATTERN, SKIN, BEST_HP, BEST_DAMAGE, BEST_SPEED, BEST_HP_DAMAGE, BEST_HP_SPEED,
        BEST_DAMAGE_SPEED, BEST_ALL,
        CHRISTMAS = 1000, ADVENTURE, OLYMPIC, METAL, SUMMER,
        AMMONITE = 1100,
        RANDOM_NORMAL_COLOR = 2000, RANDOM_RARE_COLOR, RANDOM_EPIC_COLOR, RANDOM_UNIQUE_COLOR,
        RANDOM_LEGENDARY_COLOR,
        RANDOM_NORMAL_PATTERN = 2010, RANDOM_RARE_PATTERN, RANDOM_EPIC_PATTERN, RANDOM_UNIQUE_PATTERN,
        RANDOM_LEGENDARY_PATTERN,
        RANDOM_NORMAL_SKIN = 2020, RANDOM_RARE_SKIN, RANDOM_EPIC_SKIN, RANDOM_UNIQUE_SKIN, RANDOM_LEGENDARY_SKIN,
        LOST_MUTATION = 3000, GREEN_PHEROMONE, DAILY_SUPPLY, INVITE_FRIEND,
        ANIMATION_10000 = 10000, ANIMATION_10001,
    }

    /// <summary>Where a reward came from.</summary>
    public enum RewardType
    {
        Hunt, Loot, Raid, Event, Mail,
    }

    /// <summary>Timed boosts.</summary>
    public enum FeverType
    {
        None, Mutation, Incubator, CoolTime, Food, MovingSpeed, Recovery, TribePoint, TribePointTime, EventFood,
        EventResource,
    }

    /// <summary>How long a boost lasts.</summary>
    public enum FeverPeriod
    {
        Min_30, Day_1, Day_7, Everlast,
    }

    /// <summary>Passes that bring something every day.</summary>
    public enum PassType
    {
        MeatPass, PheromonePass, ColorEggPass, PatternEggPass, SkinEggPass, RandomEggPass, PheromonePass_30,
        ColorEggPass_14, ColorEggPass_28, PatternEggPass_14, PatternEggPass_28, SkinEggPass_14, SkinEggPass_28,
        RandomEggPass_14, RandomEggPass_28, GoldTicketPass, GoldTicketPass_30, RedPheromone, RedPheromone_30,
        LootRefreshTicket, LootRefreshTicket_30,
    }

    /// <summary>Presents that a player claims once.</summary>
    public enum FreePromotionType
    {
        FirstPurchase,
        MutationFever1Hour = 10,
        Discord = 20,
    }

    /// <summary>Offers made to a single player.</summary>
    public enum UserPromotionType
    {
        ChoiceEggPackage,
    }

    /// <summary>Free presents of the shops.</summary>
    public enum FreeRewardType
    {
        ShopSeasonalTab_1, ShopSeasonalTab_2, ShopSeasonalTab_3, ShopSeasonalTab_4,
        TribeShop_1 = 100,
    }
}
