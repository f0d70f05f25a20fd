namespace Game;

/// <summary>Starts the services that the game needs of its platform, one after the other. Whoever needs them waits for the notice.</summary>
public static class Velkard
{
    public const string Version = "3.0.30";

    /// <summary>The name under which stores and services know this game.</summary>
    public const string BundleId = "zorvik";

    public static bool isInitialized { get; private set; }

    /// <summary>Called once when all is ready, and then forgotten.</summary>
    public static Action? onVelkardInitialized { get; set; }

    /// <summary>A program that has just started has no services.</summary>
    public static void LoadInit() => (isInitialized, onVelkardInitialized) = (false, null);

    /// <summary>Runs at every start of the game, those without a new process too.</summary>
    public static void Initialize()
    {
        isInitialized = false;
        Log.Info($"""

            ================== Velkard {Version} ==================
                Log Level: {VelkardSettings.GetLogLevel()}
                Test Mode: {VelkardSettings.Instance.isTestMode}
            {new string('=', 56)}

            """);
        Privacy.RequestTrackingAuthorization(_ =>
        {
            VelkardLogger.Info("Initializing the advertising service");
            AdService.Ready -= OnAdsReady;
            AdService.Ready += OnAdsReady;
            AdService.Start();
        });
    }

    static void OnAdsReady() => MainThreadDispatcher.Enqueue(() =>
    {
        AdService.RevenuePaid -= Attribution.SendRevenue;
        AdService.RevenuePaid += Attribution.SendRevenue;
        Initialize(0);
    });

    /// <summary>0 stands for no answer about tracking, 1 to 4 for the answer plus one.</summary>
    public static void Initialize(int consentStatus)
    {
        if (isInitialized) return;
        Prefs.SetInt("ATT_Autho", Math.Clamp(consentStatus - 1, 0, 3));
        Prefs.Save();
        VelkardLogger.Info($"Consent status: {consentStatus}");
        PrepareSettings(consentStatus);
        Attribution.Start();
        AdsManager.PrepareManager();
        if (VelkardSettings.AdSettings.initializeOnLoad) AdsManager.Initialize(AdType.All);

        isInitialized = true;
        var waiting = onVelkardInitialized;
        onVelkardInitialized = null;
        waiting?.Invoke();
    }

    static void PrepareSettings(int consentStatus)
    {
        var allowed = Privacy.HAS_ATT_CONSENT = consentStatus == 4;
        AdService.HasUserConsent = allowed;
        AdService.DoNotSell = !allowed;
        Attribution.LimitsSharing = !Privacy.IS_ADVERTISER_CONSENTED;
        Privacy.CCPA_STRING = allowed ? "1YNN" : "1YYN";
    }

    public static void SetUserId(string? userId)
    {
        if (string.IsNullOrEmpty(userId)) return;
        VelkardLogger.Info($"Set User ID: {userId}");
        AdService.UserId = userId;
        Attribution.UserId = userId;
    }
}
