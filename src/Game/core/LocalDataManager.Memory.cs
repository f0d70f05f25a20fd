using Newtonsoft.Json;

namespace Game;

/// <summary>What the game remembers of its own accord: lessons given, news seen, the day of the last visit.</summary>
public partial class LocalDataManager
{
    public bool TutorialMap { get => Plain("TutorialMap", false); set => SetPlain("TutorialMap", value); }
    public bool TutorialMutantBoss { get => Plain("TutorialMutantBoss", false); set => SetPlain("TutorialMutantBoss", value); }
    public bool TutorialHunting { get => Plain("TutorialHunting", false); set => SetPlain("TutorialHunting", value); }
    public bool TutorialDeadUnit { get => Plain("TutorialDeadUnit", false); set => SetPlain("TutorialDeadUnit", value); }

    /// <summary>The next tip of the loading screen.</summary>
    public int LoadingTipIndex { get => Int("LOADING_TIP_INDEX", 0); set => Set("LOADING_TIP_INDEX", value); }

    /// <summary>The overview was opened after the incubator had grown.</summary>
    public int NestOverviewUpgraded { get => Int("NEST_OVERVIEW_UPGRADED", 0); set => Set("NEST_OVERVIEW_UPGRADED", value); }
    public int NestOverviewAutoFillWarning { get => Int("NEST_OVERVIEW_AUTO_FILL_WARNING", 0); set => Set("NEST_OVERVIEW_AUTO_FILL_WARNING", value); }
    public bool NewLostMutationSkipAnimation { get => Plain("NewLostMutationSkipAnimation", false); set => SetPlain("NewLostMutationSkipAnimation", value); }
    public bool PostApocalypseCheckPoint { get => Plain("POSTAPOCALYPSE_CHECKPOINT", false); set => SetPlain("POSTAPOCALYPSE_CHECKPOINT", value); }

    // --- Days and times

    /// <summary>The day of the month that was begun last.</summary>
    public int PlayDayNow { get => Int("PlayDayNow", Define.LocalDataNull); set => Set("PlayDayNow", value); }

    /// <summary>The day of the week on which the contest last had news.</summary>
    public int LastDay { get => Int("LastDay", Define.LocalDataNull); set => Set("LastDay", value); }
    public int IsShowContestResult { get => Int("IsShowContestResult", 0); set => Set("IsShowContestResult", value); }

    /// <summary>1 hides the dot: the shop was opened today.</summary>
    public int IsShowRVReddot { get => Int("IsShowRVReddot", 0); set => Set("IsShowRVReddot", value); }

    /// <summary>When the player's items were last reported.</summary>
    public string? ItemOrsuna { get => Text("ItemOrsuna"); set => Set("ItemOrsuna", value); }

    /// <summary>In minutes; the next sign-in takes them along.</summary>
    public int LastSessionPlayTime { get => Int("LastSessionPlayTime", Define.LocalDataNull); set => Set("LastSessionPlayTime", value); }
    public int ClearZero { get => Int("ClearZero", Define.LocalDataNull); set => Set("ClearZero", value); }
    public int ATT_Autho { get => Int("ATT_Autho", Define.LocalDataNull); set => Set("ATT_Autho", value); }

    // The boost for which a combination is on offer, and for how many days.
    public int Combi_FeverType { get => Int("Combi_FeverType", Define.LocalDataNull); set => Set("Combi_FeverType", value); }
    public int Combi_DayLength { get => Int("Combi_DayLength", Define.LocalDataNull); set => Set("Combi_DayLength", value); }

    // --- Looks that were found and not yet seen, as lists of ids

    public string NewCollection_BodyColor { get => Text("NewCollection_BodyColor") ?? ""; set => Set("NewCollection_BodyColor", value); }
    public string NewCollection_BellyColor { get => Text("NewCollection_BellyColor") ?? ""; set => Set("NewCollection_BellyColor", value); }
    public string NewCollection_Pattern { get => Text("NewCollection_Pattern") ?? ""; set => Set("NewCollection_Pattern", value); }
    public string NewCollection_PatternColor { get => Text("NewCollection_PatternColor") ?? ""; set => Set("NewCollection_PatternColor", value); }
    public string NewCollection_Skin_0 { get => Text("NewCollection_Skin_0") ?? ""; set => Set("NewCollection_Skin_0", value); }
    public string NewCollection_Skin_1 { get => Text("NewCollection_Skin_1") ?? ""; set => Set("NewCollection_Skin_1", value); }
    public string NewCollection_Skin_2 { get => Text("NewCollection_Skin_2") ?? ""; set => Set("NewCollection_Skin_2", value); }
    public string NewHomeSkins { get => Text("NewHomeSkins") ?? ""; set => Set("NewHomeSkins", value); }

    // --- Messages

    /// <summary>The last notice of the tribe that the player has read.</summary>
    public string TribeAnnouncement { get => Text("TribeAnnouncement") ?? ""; set => Set("TribeAnnouncement", value); }

    /// <summary>How a season has ended, until the player has seen it.</summary>
    public TribeSeasonResult? SeasonNews
    {
        get => Text("SeasonNews") is { Length: > 0 } text ? Json.Read<TribeSeasonResult>(text) : null;
        set => Set("SeasonNews", value == null ? "" : JsonConvert.SerializeObject(value));
    }
    public bool HasSeenTribeGuide { get => Int("HasSeenTribeGuide", 0) > 0; set => Set("HasSeenTribeGuide", value ? 1 : 0); }
    public bool HasSeenPheromone { get => Int("HasSeenPheromone", 0) > 0; set => Set("HasSeenPheromone", value ? 1 : 0); }
    public string? MessagingToken { get => Text("MessagingToken"); set => Set("MessagingToken", value); }

    /// <summary>Creatures whose growth will be announced.</summary>
    public string PushNotificationGrow { get => Text("PUSH_NOTIFICATION_GROW") ?? ""; set => Set("PUSH_NOTIFICATION_GROW", value); }
    public string? InviteLink { get => Text("InviteLink"); set => Set("InviteLink", value); }
}
