namespace Game;

/// <summary>What the event bus can announce. Each enum is a family of its own: equal numbers are different events.</summary>
public static class GameObserverType
{
    public enum Game
    {
        ON_HUNT_CLEAR,

        /// <summary>Carries the name that the message to the player mentions, as the growth of a creature does.</summary>
        ON_LOOT_ARRIVAL,
        ON_LOOT_REGEN, ON_RAID_ARRIVAL, ON_ZORVIK_GROW,

        /// <summary>The boss was hit, or the battle with it began or ended.</summary>
        ON_RAID_DAMAGE,
        ON_CONTEST_UPDATE, ON_MUTANT_DAMAGE, ON_MUATNT_BOOST, ON_MUTANT_UNIT_UPDATE, GRAPHIC_QUALITY,
        RepresentativeMedalsChange, UserNameChange,

        /// <summary>Each second. Countdowns are drawn anew.</summary>
        TIMER,

        /// <summary>The server's calendar has a new day.</summary>
        DAILY,
        ON_PURCHASE, ON_PURCHASE_EVENT, CAMERA_MOVE_SPEED, ON_AUTH_UPDATE,

        /// <summary>The chat was opened, closed or switched.</summary>
        IsChat,
    }

    /// <summary>A record of the player changed. The merge of a reply raises the member named like each of its keys.</summary>
    public enum Data
    {
        ON_UPDATE, CreatedDate, IsNewUser, DeviceId, IDFA, IDFV, ATT_Autho, AuthInfo, Id, BanInfo, SignUpVersion,
        MyZorvik, UserName, Food, NestRVCount, TutorialCount, QuestCount, FieldQuestCount, TotalRVTicketCount,
        IncubatorLevel, IsNoBanner, IsGetFirstPurchase, Fever, Inventory, NestDatas, UnitDatas, DeadUnitDatas,
        IceUnitDatas, IceBoxCount, EggDatas, Map, LastUpdatedDate, RewardDatas, OtherRewardDatas, IapRewardDatas,
        CombiData, PassData, MutantBossData, TipRewardData, Record, MutationNumber, MutationNumber2, IsFirstMutation,
        UnitCounter, EggCounter, NestCounter, RewardCounter, BodyColor_CollectionList, BellyColor_CollectionList,
        Pattern_CollectionList, Skin_Body_CollectionList, Skin_Head_CollectionList, Skin_Leg_CollectionList,
        FavoriteUnitList, MBREventData, BubbleTicket, MBRDamageFever, Medals, IapHistory, IapCounter,
        ChangedCharacters, AddedCharacter, Iap_PromotionClaimList, FriendInvite, Vip, Quests, UserShop, Attendance,
        DailyCount, Effect, tribe, tribeUser, DailySupply, LostMutation, CheckMutationRate, ReviveUnit,
        PAC_ChangeUnitStatus, PAC_Data_Change, HomeSkinChange, EggSkinChange, OnChangeHomeSkinData, ProfileSkinChange,
        OnChangeExchangeItemCount, Runes, FieldInboxMessages, UserField, userField, UserFieldQuest, ProfileSkin,
        LevelPassData, MaxLevelUnitGrow,
    }

    /// <summary>About the events of the calendar: the player's records of them, and visits to their screens.</summary>
    public enum Event { ON_DATA_UPDATE, ON_EVENT_POPUP_OPEN }

    /// <summary>About the tile-matching game.</summary>
    public enum MiniGame { ON_CHANGE_SCORE, ON_CHANGE_ITEM }

    public enum Push { ON_UPDATE_GROW_LIST }
}
