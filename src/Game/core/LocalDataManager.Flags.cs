namespace Game;

/// <summary>Tutorials, one-time flags and day markers.</summary>
public partial class LocalDataManager
{
    /// <summary>Map tutorial done.</summary>
    public bool TutorialMap { get => Plain("TutorialMap", false); set => SetPlain("TutorialMap", value); }

    /// <summary>Mutant boss tutorial done.</summary>
    public bool TutorialMutantBoss { get => Plain("TutorialMutantBoss", false); set => SetPlain("TutorialMutantBoss", value); }

    /// <summary>Hunting tutorial done.</summary>
    public bool TutorialHunting { get => Plain("TutorialHunting", false); set => SetPlain("TutorialHunting", value); }

    /// <summary>Dead-creature tutorial done.</summary>
    public bool TutorialDeadUnit { get => Plain("TutorialDeadUnit", false); set => SetPlain("TutorialDeadUnit", value); }

    /// <summary>First-stage analytics sent.</summary>
    public int ClearZero { get => Int("ClearZero", Define.LocalDataNull); set => Set("ClearZero", value); }

    /// <summary>Nest overview opened once after the incubator upgrade (red dot).</summary>
    public int NestOverviewUpgraded { get => Int("NEST_OVERVIEW_UPGRADED", 0); set => Set("NEST_OVERVIEW_UPGRADED", value); }

    /// <summary>Auto-fill warning confirmed.</summary>
    public int NestOverviewAutoFillWarning { get => Int("NEST_OVERVIEW_AUTO_FILL_WARNING", 0); set => Set("NEST_OVERVIEW_AUTO_FILL_WARNING", value); }

    /// <summary>Skip the lost-mutation reveal animation.</summary>
    public bool NewLostMutationSkipAnimation { get => Plain("NewLostMutationSkipAnimation", false); set => SetPlain("NewLostMutationSkipAnimation", value); }

    /// <summary>A post-apocalypse checkpoint portal was activated.</summary>
    public bool PostApocalypseCheckPoint { get => Plain("POSTAPOCALYPSE_CHECKPOINT", false); set => SetPlain("POSTAPOCALYPSE_CHECKPOINT", value); }

    /// <summary>Contest result shown for the current contest day.</summary>
    public int IsShowContestResult { get => Int("IsShowContestResult", 0); set => Set("IsShowContestResult", value); }

    /// <summary>Day of the week (0 to 6) of the last contest notice.</summary>
    public int LastDay { get => Int("LastDay", Define.LocalDataNull); set => Set("LastDay", value); }

    /// <summary>Day of the month of the last day check.</summary>
    public int PlayDayNow { get => Int("PlayDayNow", Define.LocalDataNull); set => Set("PlayDayNow", value); }

    /// <summary>1 once the shop was opened today (hides the rewarded-video red dot).</summary>
    public int IsShowRVReddot { get => Int("IsShowRVReddot", 0); set => Set("IsShowRVReddot", value); }

    /// <summary>Date of the last daily item report, as date-time text kept by the game manager.</summary>
    public string? ItemOrsuna { get => Text("ItemOrsuna"); set => Set("ItemOrsuna", value); }

    /// <summary>Play minutes counted by the game manager, sent and reset at sign-in.</summary>
    public int LastSessionPlayTime { get => Int("LastSessionPlayTime", Define.LocalDataNull); set => Set("LastSessionPlayTime", value); }

    /// <summary>Tracking-consent status (0 to 3, 3 = authorised), written at start by the SDK.</summary>
    public int ATT_Autho { get => Int("ATT_Autho", Define.LocalDataNull); set => Set("ATT_Autho", value); }

    /// <summary>Fever type of the open combination-fever offer.</summary>
    public int Combi_FeverType { get => Int("Combi_FeverType", Define.LocalDataNull); set => Set("Combi_FeverType", value); }

    /// <summary>That offer's length in days.</summary>
    public int Combi_DayLength { get => Int("Combi_DayLength", Define.LocalDataNull); set => Set("Combi_DayLength", value); }

    /// <summary>Daily-supply reminder on.</summary>
    public bool DailySupplyPing { get => Inverted("DailySupplyPing"); set => SetInverted("DailySupplyPing", value); }
}
