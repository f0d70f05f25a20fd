namespace Game;

/// <summary>Notifications, invitations and parental control.</summary>
public partial class LocalDataManager
{
    /// <summary>Push-messaging device token, sent at sign-in.</summary>
    public string? MessagingToken { get => Text("MessagingToken"); set => Set("MessagingToken", value); }

    /// <summary>Creatures with a pending grow notice.</summary>
    public string PushNotificationGrow { get => Text("PUSH_NOTIFICATION_GROW") ?? ""; set => Set("PUSH_NOTIFICATION_GROW", value); }

    /// <summary>The player's generated invitation link.</summary>
    public string? InviteLink { get => Text("InviteLink"); set => Set("InviteLink", value); }

    /// <summary>Non-zero blocks chat.</summary>
    public int ParentalControl_Chat { get => Int("PARENTAL_CONTROL_CHAT", 0); set => Set("PARENTAL_CONTROL_CHAT", value); }

    /// <summary>Non-zero blocks purchases.</summary>
    public int ParentalControl_Purchase { get => Int("PARENTAL_CONTROL_PURCHASE", 0); set => Set("PARENTAL_CONTROL_PURCHASE", value); }

    /// <summary>Comma-separated Define.ChooseType numbers whose question the player chose not to see again.</summary>
    public string SelectQDontAskAnyMoreList { get => Text("SkipSelectQ_List") ?? ""; set => Set("SkipSelectQ_List", value); }
}
