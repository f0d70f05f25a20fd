namespace Game;

public static partial class Define
{
    public enum StatType
    {
        HP, Damage, Speed,
    }

    /// <summary>What a creature at home is doing.</summary>
    public enum StateType
    {
        Idle, Nest, Hunt, Loot, Raid, Eat, Hurt, Tribe,
    }

    /// <summary>How a creature has been revived so far.</summary>
    public enum CharacterRevive
    {
        None, Meat, GoldTicket, AllUsed,
    }

    /// <summary>What the player picks creatures for.</summary>
    public enum ChooseType
    {
        Nest, Hunt, Banish, NewUnitBanish, Loot, Raid, MultiBanish, FreezeUnit, MeltUnit, Push, FavoriteCheck,
        MutantBossRaid, MyZorvik, Contest, NestUnset, Tribe, NestOverview, AutoFillWarning, PostApocalypse,
        PAC_MaxStage, PAC_BubbleDisappear, PAC_GoHome, PAC_PurchaseHomeSkin, MultiMelt, MultiFreeze, GreenPheromone,
        GoldenPheromoneWarning, GoldenHammer, GoldenPheromone, GoldenMeat, VIPExp, VIPActive, PheromoneLoss,
        PheromoneAuto,
    }

    /// <summary>Orders of a list of creatures.</summary>
    public enum SortType
    {
        Name, Level, HP, Damage, Speed, Recent, Favorite, Mating,
    }

    /// <summary>Orders of the nest list.</summary>
    public enum NestSortType
    {
        NestLevel, UnitLevel, HP, Damage, Speed,
    }

    /// <summary>Orders of the ice box.</summary>
    public enum IceBoxSortType
    {
        Index, Name, Level, HP, Damage, Speed, Favorite,
    }

    /// <summary>Which creatures fill free nests first.</summary>
    public enum NestAutoFillSort
    {
        HighLevel = 1, LowLevel, AvailableMating,
    }
}
