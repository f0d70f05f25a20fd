/*
 * Holds at most one interstitial, one rewarded film and one banner, and passes the game's requests
 * on to them. Initialize records the wanted kinds and starts CreateAll, which makes them one after
 * another with a pause after each. Create consults the flags in _activeAdTypes, which the Disable
 * methods clear again. Until a kind exists, and after it is disabled, its queries and show calls
 * answer false, except that a banner request is remembered in the settings.
 */
using System.Collections;

namespace Game;

/// <summary>The game's way to advertisements: makes one of each kind, keeps it loaded and shows it on request.</summary>
public static class AdsManager
{
    static bool _isInitializeRequested;
    /// <summary>
    /// A set of flags: Create makes a kind only while its flag is set here.
    /// </summary>
    static AdType _activeAdTypes = AdType.All;
    static Interstitial? _interstitial;
    static Rewarded? _rewarded;
    static Banner? _banner;

    /// <summary>Called once when all kinds have had their turn.</summary>
    public static Action? OnInitialized { get; set; }

    /// <summary>Hears what a film that is ready will bring in.</summary>
    public static Action<double>? OnRewardedAdLoaded { get; set; }

    /// <summary>
    /// These four events go straight to static delegates of the ad classes, so a listener can
    /// subscribe before any ad exists and stays subscribed when one is disposed and made anew.
    /// </summary>
    public static event Action? OnBeforeInterstitial { add => Interstitial.OnBeforeShow += value; remove => Interstitial.OnBeforeShow -= value; }
    public static event Action? OnAfterInterstitial { add => Interstitial.OnAfterShow += value; remove => Interstitial.OnAfterShow -= value; }
    public static event Action? OnBeforeRewarded { add => Rewarded.OnBeforeShow += value; remove => Rewarded.OnBeforeShow -= value; }
    public static event Action? OnAfterRewarded { add => Rewarded.OnAfterShow += value; remove => Rewarded.OnAfterShow -= value; }

    static AdSettings Settings => VelkardSettings.AdSettings;

    public static void Initialize(AdType adTypes)
    {
        if (_isInitializeRequested)
        {
            VelkardLogger.Warn("AdsManager is already initializing or initialized!");
            return;
        }
        // Set before the routine starts, so a second call during the pauses of CreateAll is turned
        // away too, and its adTypes are ignored.
        _isInitializeRequested = true;
        VelkardLogger.Info("Initializing AdsManager..");
        _activeAdTypes = adTypes;
        MainThreadDispatcher.Instance.StartRoutine(CreateAll());
    }

    public static void PrepareManager()
    {
        VelkardLogger.Info("Preparing Ads Manager");
        // Another pass only fills gaps, since Create skips the kinds that already exist. Before
        // Initialize there is nothing to repeat.
        if (_isInitializeRequested) MainThreadDispatcher.Instance.StartRoutine(CreateAll());
    }

    static IEnumerator CreateAll()
    {
        // Without ads, the choice given to Initialize is replaced: films the player asks for stay,
        // the other kinds are not made.
        if (Settings.IsNoAds()) _activeAdTypes = AdType.Rewarded;
        foreach (var shift in new[] { 6, 3, 0 })
        {
            // The order is packed into one number, three bits for each kind, first kind highest. A
            // value of 84, binary 001 010 100, gives 1 for shift 6, 2 for shift 3 and 4 for shift
            // 0.
            var type = (AdType)((int)Settings.adInitializationOrder >> shift & 7);
            // A kind that is skipped costs no delay.
            if (!Create(type)) continue;
            VelkardLogger.Info($"Ad type: {type}");
            yield return Wait.RealSeconds(Settings.adInitializationDelay);
        }
        // The callback is cleared before it runs, so a later pass does not call it again, and one
        // set from inside it is kept for that pass.
        var waiting = OnInitialized;
        OnInitialized = null;
        waiting?.Invoke();
    }

    static bool Create(AdType type)
    {
        // The cast gives the arms a common type, so that one check below serves every kind.
        var (existing, unit) = type switch
        {
            AdType.Banner => (_banner as AdTypeBase, Settings.AOS_BN_AdUnitID),
            AdType.Interstitial => (_interstitial, Settings.AOS_IS_AdUnitID),
            _ => (_rewarded, Settings.AOS_RV_AdUnitID),
        };
        // An empty unit id means that the kind is not set up, and it is passed over like an
        // inactive one.
        if (existing != null || !IsAdTypeActive(type) || unit == "")
        {
            VelkardLogger.Info(existing != null ? $"{type} is already initialized!" : $"Skipping {type} initialization");
            return false;
        }
        switch (type)
        {
            case AdType.Banner: _banner = new Banner(unit); break;
            case AdType.Interstitial: _interstitial = new Interstitial(unit); break;
            case AdType.Rewarded: _rewarded = new Rewarded(unit); break;
        }
        return true;
    }

    /// <summary>
    /// All the flags asked for must be set, not just one: with 5 active, 4 gives true, but 6 gives
    /// false because 5 &amp; 6 is 4.
    /// </summary>
    public static bool IsAdTypeActive(AdType adTypes) => (_activeAdTypes & adTypes) == adTypes;

    // --- Films between other things

    public static bool IsInterstitialReady() => _interstitial?.IsReady() ?? false;

    public static bool ShowInterstitial() => _interstitial?.Show() ?? false;

    /// <summary>Negative once enough time has passed.</summary>
    public static float GetTimeUntilNextInterstitial() =>
        _interstitial == null ? 0 : _interstitial.LastShown + Settings.interstitialInterval - (float)Time.RealNow;

    // --- Films for a reward

    public static bool IsRewardedReady() => _rewarded?.IsReady() ?? false;

    /// <summary>False when there is no film to show, and then there will be no reward either.</summary>
    public static bool ShowRewarded(Action? onRewarded)
    {
        if (onRewarded == null) VelkardLogger.Warn("Rewarding callback is not set properly!");
        if (onRewarded == null || _rewarded == null) return false;
        // The reward is set before Show, so it is in place when the Rewarded event comes.
        _rewarded.SetReward(onRewarded);
        return _rewarded.Show();
    }

    /// <summary>-1 while none is loaded.</summary>
    public static double GetLoadedRewardedRevenue() => IsRewardedReady() ? _rewarded!.GetLoadedRevenue() : -1;

    // --- The strip at the edge

    public static bool IsBannerReady() => _banner?.IsReady() ?? false;

    public static bool IsBannerDisplayed() => _banner?.IsDisplayed ?? false;

    public static void ShowBanner() => SetBanner(true);

    public static void HideBanner() => SetBanner(false);

    /// <summary>A banner that comes later follows the last wish.</summary>
    static void SetBanner(bool isShown)
    {
        // The constructor of Banner reads this setting and shows itself if it is true.
        if (_banner == null) Settings.showBannerOnLoad = isShown;
        else if (isShown) _banner.Show();
        else _banner.Hide();
    }

    // --- No more of a kind

    public static void DisableAdType(AdType adTypes)
    {
        // Each flag is tested by itself, so one call can end several kinds.
        if (adTypes.HasFlag(AdType.Banner)) DisableBanner();
        if (adTypes.HasFlag(AdType.Rewarded)) DisableRewarded();
        if (adTypes.HasFlag(AdType.Interstitial)) DisableInterstitial();
    }

    public static void DisableBanner() => Disable(ref _banner, AdType.Banner);

    public static void DisableRewarded() => Disable(ref _rewarded, AdType.Rewarded);

    public static void DisableInterstitial() => Disable(ref _interstitial, AdType.Interstitial);

    /// <summary>
    /// The field comes by reference so that it can be emptied here; the public methods then treat
    /// the kind as absent.
    /// </summary>
    static void Disable<T>(ref T? ad, AdType type) where T : AdTypeBase
    {
        if (ad == null) return;
        ad.Dispose();
        ad = null;
        // Create checks this flag, so a later pass leaves the kind out unless the flags are set
        // anew.
        _activeAdTypes &= ~type;
    }
}
