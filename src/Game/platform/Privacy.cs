namespace Game;

public enum AttAuthorizationStatus { NotDetermined, Restricted, Denied, Authorized }

/// <summary>What the player allows the platform services to do.</summary>
public static class Privacy
{
    static AttAuthorizationStatus _attAuthorizationStatus;
    static Action<AttAuthorizationStatus>? _onAppTrackingAllow;

    public static bool HAS_ATT_CONSENT { get; internal set; } = true;

    public static bool IS_ADVERTISER_CONSENTED { get; set; } = true;

    public static bool IS_PUBLISHER_CONSENTED { get; set; } = true;

    /// <summary>Four characters that tell advertisers whether data may be sold.</summary>
    public static string CCPA_STRING { get; internal set; } = "";

    /// <summary>A desktop asks no such question, so the answer is there at once.</summary>
    public static void RequestTrackingAuthorization(Action<AttAuthorizationStatus> callback)
    {
        _onAppTrackingAllow = callback;
        Initialize(AttAuthorizationStatus.Authorized);
    }

    public static void Initialize(AttAuthorizationStatus status)
    {
        VelkardLogger.Info($"Initialize {status}");
        _attAuthorizationStatus = status;
        HAS_ATT_CONSENT = _attAuthorizationStatus == AttAuthorizationStatus.Authorized;
        _onAppTrackingAllow?.Invoke(status);
    }

    /// <summary>There are no such settings on a desktop.</summary>
    public static void OpenAppSettings() { }
}
