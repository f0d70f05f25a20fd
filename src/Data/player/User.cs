namespace Game;

/// <summary>One player, as the server keeps it.</summary>
public partial class User
{
    public string DeviceId { get; set; } = "";
    public string? IDFA { get; set; }
    public string? IDFV { get; set; }
    public int ATT_Autho { get; set; }
    public string Id { get; set; } = "";
    public string SignUpVersion { get; set; } = "";

    /// <summary>Signed up with an e-mail address, so the player can come back on another device.</summary>
    public bool AccountLink { get; set; }

    /// <summary>The creature that stands for the player.</summary>
    public int MyZorvik { get; set; }

    /// <summary>How that creature looks to others.</summary>
    public Skin? Skin { get; set; }

    public string UserName { get; set; } = "";
    public long Food { get; set; }
    public Dictionary<Define.ItemType, int> Inventory { get; set; } = [];
    public int NestRVCount { get; set; }
    public int TutorialCount { get; set; }
    public int IncubatorLevel { get; set; }
    public int TribeTutorialCount { get; set; }
    public bool? IsNoBanner { get; set; }
    public bool? IsGetFirstPurchase { get; set; }
    public FeverTime Fever { get; set; } = new();
    public VipData Vip { get; set; } = new();
    public List<NestData> NestDatas { get; set; } = [];
    public List<UnitInfo> UnitDatas { get; set; } = [];
    public List<UnitInfo> DeadUnitDatas { get; set; } = [];

    /// <summary>One entry for each place in the ice box; null is a free place.</summary>
    public List<UnitInfo?> IceUnitDatas { get; set; } = [];
    public int IceBoxCount { get; set; } = 4;
    public List<EggStatus> EggDatas { get; set; } = [];
    public Map Map { get; set; } = new();

    /// <summary>Mail about battles on the field.</summary>
    public List<RewardData> RewardDatas { get; set; } = [];
    public List<OtherRewardData> OtherRewardDatas { get; set; } = [];

    /// <summary>Mail with things bought.</summary>
    public List<IAPRewardData> IapRewardDatas { get; set; } = [];
    public List<PassData> PassData { get; set; } = [];
    /// <summary>None counts as a new one, as with all that a reply may leave empty.</summary>
    public MutantBossData MutantBossData { get; set => field = value ?? new(); } = new();

    /// <summary>Which tips have rewarded their reader, by <see cref="Define.TipRewardType"/>.</summary>
    public bool[] TipRewardData { get; set; } = [];
    public Record Record { get; set; } = new();
    public PushCategoryType PushOption { get; set; }
    public DailyCount DailyCount { get; set; } = new();

    // How often something has come about so far. The next creature, egg, nest or mail takes its id from here.
    public int MutationNumber { get; set; }
    public int UnitCounter { get; set; }
    public int EggCounter { get; set; }
    public int NestCounter { get; set; }
    public int RewardCounter { get; set; }

    /// <summary>Draws for bones since the last great prize.</summary>
    public int BoneCeilingCounter { get; set; }
    public Collection Collections { get; set; } = new();
    public List<int> FavoriteUnitList { get; set => field = value ?? []; } = [];
    public List<Medal> Medals { get; set; } = [];

    /// <summary>Ids of the medals on show.</summary>
    public List<int> SelectMedals { get; set; } = [];
    public List<int> Emojis { get; set; } = [];
    public HomeSkin HomeSkin { get; set; } = new();
    public ProfileSkin ProfileSkin { get; set; } = new();

    /// <summary>When the home skins end that were lent.</summary>
    [Granted] public Dictionary<int, DateTimeOffset> LimitedHomeSkins { get; set; } = [];
    public QuestContainer Quests { get; set; } = new();
    public ShopContainer UserShop { get; set; } = new();
    public AttendanceContainer Attendance { get; set; } = new();

    /// <summary>The player's names for groups of creatures.</summary>
    public Dictionary<int, string> Tags { get; set; } = [];

    /// <summary>Purchases so far, by product.</summary>
    public Dictionary<string, int> IapHistory { get; set; } = [];
    public List<int> PromotionClaims { get; set; } = [];
    public DateTimeOffset CreatedDate { get; set; }
    public int IapCounter { get; set; }
    public List<int> ClaimedNotice { get; set; } = [];
    public List<ServerNoticeData> AddedNotice { get; set; } = [];

    /// <summary>Null or empty without a tribe.</summary>
    public string? TribeId { get; set; }
    public DateTimeOffset? TribeDisbandDate { get; set; }
    public FriendInvite FriendInvite { get; set; } = new();

    /// <summary>Who invited the player.</summary>
    public string? InviteUser { get; set; }
    public string? InviteCode { get; set; }
    public bool ShowToS { get; set; }

    /// <summary>Sets of runes to choose from.</summary>
    public List<RuneSlot> RuneSlots { get; set; } = [];
    public Dictionary<int, Rune> Runes { get; set; } = [];
    public UserField UserField { get; set; } = new();
    public UserFieldQuest UserFieldQuest { get; set => field = value ?? new(); } = new();
    public List<FieldInboxMessage> FieldInboxMessages { get; set; } = [];
    public TribeDonationData TribeDonation { get; set; } = new();
    public int FreeBaseMoveCount { get; set; }
    public List<UserPromotionData> UserPromotion { get; set; } = [];
    public Dictionary<LevelPassType, LevelPass> LevelPassData { get; set; } = [];

    /// <summary>Gifts of the tribe that the player has taken.</summary>
    public List<string> ClaimedGifts { get; set; } = [];
    public int ClaimedChest { get; set; }
    public bool HideNameOnGift { get; set; }
}
