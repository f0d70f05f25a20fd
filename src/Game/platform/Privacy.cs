namespace Game;

public enum AttAuthorizationStatus { NotDetermined, Restricted, Denied, Authorized }

/// <summary>What the player allows the platform services to do.</summary>
public static class Privacy
{
    // Places in the list of purposes that the player has agreed to.
    static readonly int[] PUB_PURPOSES = [1, 7, 9], ADVERTISER_PURPOSES = [1, 3, 4];

    static AttAuthorizationStatus _attAuthorizationStatus;
    static Action<AttAuthorizationStatus>? _onAppTrackingAllow;

    public static bool HAS_ATT_CONSENT { get; internal set; } = true;

    public static bool IS_ADVERTISER_CONSENTED { get; private set; } = true;

    public static bool IS_PUBLISHER_CONSENTED { get; private set; } = true;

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

    // --- What a consent dialog of the device has written down, in the form that all of them share

    public static bool IS_GDPR_APPLICABLE => Prefs.GetInt("IABTCF_gdprApplies") == 1;

    public static string GDPR_STRING => Prefs.GetString("IABTCF_TCString");

    /// <summary>A 1 for each purpose that the player has agreed to, or else a 0. None without such a dialog.</summary>
    public static string? GetPurposeConesnts() => Prefs.GetString("IABTCF_PurposeConsents") is { Length: > 0 } given ? given : null;

    public static void SetGDPRConsent()
    {
        IS_PUBLISHER_CONSENTED = CheckPurposeConsentStatus(PUB_PURPOSES);
        IS_ADVERTISER_CONSENTED = CheckPurposeConsentStatus(ADVERTISER_PURPOSES);
    }

    static bool CheckPurposeConsentStatus(int[] purposes) =>
        !IS_GDPR_APPLICABLE || GetPurposeConesnts() is not { } given || purposes.All(place => given.ElementAtOrDefault(place) == '1');

    /// <summary>There are no such settings on a desktop.</summary>
    public static void OpenAppSettings() { }
}
