namespace Game;

public static partial class Define
{
    /// <summary>Tips that reward their first reader.</summary>
    public enum TipRewardType
    {
        ZorvikState, Incubator, Inventory, Map, Nest, NestBuild, UnitStatus, FoodValue, Breeding, LootPointInfo,
        RaidInfo, IceBox, NormalMBR, Looting, Contest, BoneShop, AmmoniteShop, Chat, Verified, InviteFriends,
        DeadUnitList, NestOverview, LostMutation,
    }

    /// <summary>Rankings of players.</summary>
    public enum RankingType
    {
        BestLevel, Hatch, MBR, Hunt, Loot, Collection, PlayTime, LoginDays, GoldTicket, Pheromone, ContestVote,
        ContestGetVote, TrophyCount, ScarecrowUser,
    }

    /// <summary>What a ranking is about.</summary>
    public enum RankingSortType
    {
        Battle, Collect, Tribe,
    }

    /// <summary>Rankings of tribes.</summary>
    public enum TribeLeaderBoardType
    {
        Power, Trophy, Scarecrow, TowerPointTribe,
    }

    public enum TribeShopType
    {
        Tribe, Personal,
    }

    /// <summary>Points earned on the tribe map.</summary>
    public enum TribeBetaPointType
    {
        TribeShop, TribeRank, PersonalShop, PersonalRank,
    }

    /// <summary>What a role in a tribe may do.</summary>
    public enum TribeRolePermission
    {
        WarehouseBuild, WarehouseDemolition, Board, RoleSetting, Banish, Alarm, ScarecrowRes, SpecialBuild,
        SpecialDemolition, FieldInbox, NormalBuild, NormalDemolition, Occupy, Unoccupy, Repair, Upgrade, Craft,
        AmmoCharge, Recruiting,
    }

    /// <summary>Chat channels by language.</summary>
    public enum ChatChannelType
    {
        Global_EN, Global_KO, Global_JA, Global_ZH, Global_VI, Global_DE, Global_FR, Global_TR, Global_ES,
        Global_BR,
    }
}
