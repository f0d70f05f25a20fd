namespace Game;

/// <summary>What the event bus can announce. Each enum is a family of its own: equal numbers are different events.</summary>
public static class GameObserverType
{
    public enum Game
    {
        /// <summary>A returning hunt group was removed from the field.</summary>
        ON_HUNT_CLEAR = 0,
        /// <summary>A loot group arrived; raised with payload.</summary>
        ON_LOOT_ARRIVAL = 1,
        /// <summary>Loot point regenerated.</summary>
        ON_LOOT_REGEN = 2,
        /// <summary>A raid group arrived at the boss.</summary>
        ON_RAID_ARRIVAL = 3,
        /// <summary>A creature grew; raised with payload.</summary>
        ON_ZORVIK_GROW = 4,
        /// <summary>Raid boss hit, raid battle started or ended.</summary>
        ON_RAID_DAMAGE = 5,
        /// <summary>Contest entry or vote sent.</summary>
        ON_CONTEST_UPDATE = 6,
        /// <summary>Mutant boss damage changed.</summary>
        ON_MUTANT_DAMAGE = 7,
        /// <summary>Mutant raid speed boost toggled.</summary>
        ON_MUATNT_BOOST = 8,
        /// <summary>Mutant raid unit list changed.</summary>
        ON_MUTANT_UNIT_UPDATE = 9,
        /// <summary>The graphic-quality preference was set.</summary>
        GRAPHIC_QUALITY = 10,
        /// <summary>Representative badges changed.</summary>
        RepresentativeMedalsChange = 11,
        /// <summary>The player's name was changed.</summary>
        UserNameChange = 12,
        /// <summary>Once per second from the game timer; every on-screen countdown refreshes.</summary>
        TIMER = 13,
        /// <summary>The UTC day changed.</summary>
        DAILY = 14,
        /// <summary>A store purchase was validated.</summary>
        ON_PURCHASE = 15,
        /// <summary>An event product was granted.</summary>
        ON_PURCHASE_EVENT = 16,
        /// <summary>The camera-speed preference was set.</summary>
        CAMERA_MOVE_SPEED = 17,
        /// <summary>An account link finished.</summary>
        ON_AUTH_UPDATE = 18,
        /// <summary>The chat panel was opened, closed or switched.</summary>
        IsChat = 19,
    }

    /// <summary>A record of the player changed. The merge of a reply raises the member named like each of its keys.</summary>
    public enum Data
    {
        ON_UPDATE = 0, CreatedDate = 1, IsNewUser = 2, DeviceId = 3, IDFA = 4, IDFV = 5, ATT_Autho = 6, AuthInfo = 7,
        Id = 8, BanInfo = 9, SignUpVersion = 10, MyZorvik = 11, UserName = 12, Food = 13, NestRVCount = 14,
        TutorialCount = 15, QuestCount = 16, FieldQuestCount = 17, TotalRVTicketCount = 18, IncubatorLevel = 19,
        IsNoBanner = 20, IsGetFirstPurchase = 21, Fever = 22, Inventory = 23, NestDatas = 24, UnitDatas = 25,
        DeadUnitDatas = 26, IceUnitDatas = 27, IceBoxCount = 28, EggDatas = 29, Map = 30, LastUpdatedDate = 31,
        RewardDatas = 32, OtherRewardDatas = 33, IapRewardDatas = 34, CombiData = 35, PassData = 36,
        MutantBossData = 37, TipRewardData = 38, Record = 39, MutationNumber = 40, MutationNumber2 = 41,
        IsFirstMutation = 42, UnitCounter = 43, EggCounter = 44, NestCounter = 45, RewardCounter = 46,
        BodyColor_CollectionList = 47, BellyColor_CollectionList = 48, Pattern_CollectionList = 49,
        Skin_Body_CollectionList = 50, Skin_Head_CollectionList = 51, Skin_Leg_CollectionList = 52,
        FavoriteUnitList = 53, MBREventData = 54, BubbleTicket = 55, MBRDamageFever = 56, Medals = 57,
        IapHistory = 58, IapCounter = 59, ChangedCharacters = 60, AddedCharacter = 61, Iap_PromotionClaimList = 62,
        FriendInvite = 63, Vip = 64, Quests = 65, UserShop = 66, Attendance = 67, DailyCount = 68, Effect = 69,
        tribe = 70, tribeUser = 71, DailySupply = 72, LostMutation = 73, CheckMutationRate = 74, ReviveUnit = 75,
        PAC_ChangeUnitStatus = 76, PAC_Data_Change = 77, HomeSkinChange = 78, EggSkinChange = 79,
        OnChangeHomeSkinData = 80, ProfileSkinChange = 81, OnChangeExchangeItemCount = 82, Runes = 83,
        FieldInboxMessages = 84, UserField = 85, userField = 86, UserFieldQuest = 87, ProfileSkin = 88,
        LevelPassData = 89, MaxLevelUnitGrow = 90,
    }

    public enum Event
    {
        /// <summary>The player's records of the running events changed.</summary>
        ON_DATA_UPDATE = 0,
        /// <summary>An event's popup was opened from the home screen, the schedule or a banner.</summary>
        ON_EVENT_POPUP_OPEN = 1,
    }

    /// <summary>The tile-matching game.</summary>
    public enum MiniGame { ON_CHANGE_SCORE = 0, ON_CHANGE_ITEM = 1 }

    public enum Push
    {
        /// <summary>The list of creatures with a pending grow notice was saved.</summary>
        ON_UPDATE_GROW_LIST = 0,
    }
}
