namespace Game;

/// <summary>Kept for older versions.</summary>
public partial class LocalDataManager
{
    public int Fever20PopupShow { get => Int("Fever20PopupShow", Define.LocalDataNull); set => Set("Fever20PopupShow", value); }

    public int FirstOpenDay { get => Int("FirstOpenDay", Define.LocalDataNull); set => Set("FirstOpenDay", value); }

    public int ATT_ABTest { get => Int("ATT_ABTest", Define.LocalDataNull); set => Set("ATT_ABTest", value); }

    public int IsShowedTribe { get => Int("IsShowedTribe", 0); set => Set("IsShowedTribe", value); }

    public string? InvitedUser { get => Text("InvitedUser"); set => Set("InvitedUser", value); }

    public int AndroidDailySupplyNotificationId { get => Int("AndroidDailySupplyNotificationId", -1); set => Set("AndroidDailySupplyNotificationId", value); }

    public int TribeUnitSortType { get => Int("TRIBE_UNIT_SORT_TYPE", 0); set => Set("TRIBE_UNIT_SORT_TYPE", value); }

    public bool IsTribeUnitSortAscending { get => Inverted("TRIBE_UNIT_SORT_ASCENDING"); set => SetInverted("TRIBE_UNIT_SORT_ASCENDING", value); }

    public string LastVisitServer { get => Text("LAST_VISIT_SERVER") ?? ""; set => Set("LAST_VISIT_SERVER", value); }

    public bool IsFirstOpenTribeServer { get => Inverted("FIRST_OPEN_TRIBE_SERVER"); set => SetInverted("FIRST_OPEN_TRIBE_SERVER", value); }

    public bool IsShowFirstJoinPopup { get => Inverted("SHOW_TRIBEFIRSTJOIN_POPUP"); set => SetInverted("SHOW_TRIBEFIRSTJOIN_POPUP", value); }

    public string WeekendLastDay { get => Text("WeekendLastDay") ?? ""; set => Set("WeekendLastDay", value); }

    public int LastBestLevel { get => Int("LAST_BEST_LEVEL", 0); set => Set("LAST_BEST_LEVEL", value); }

    public int MaxFoodMessage { get => Int("MaxFoodMessage", 0); set => Set("MaxFoodMessage", value); }
}
