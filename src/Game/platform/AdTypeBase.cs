/*
 * Wraps the units of AdService as objects that load, show and reload themselves. A fullscreen ad
 * subscribes to the service's events and starts loading in its constructor; Show plays a film that
 * is ready, and the Hidden event then runs AfterShow and loads the next one. A Rewarded ad pays
 * its callback on the Rewarded event, an Interstitial also when it is closed. The events are
 * shared between units, so handlers compare UnitId with their own. Dispose ends the cycle.
 */
using System.Collections;

namespace Game;

/// <summary>One advertisement that is made once and shown again and again.</summary>
public abstract class AdTypeBase(string unit)
{
    protected string Unit => unit;

    public abstract bool IsReady();

    public abstract bool Show();

    public abstract void Dispose();
}

/// <summary>A film over the whole screen. A new one is loaded as soon as the last has been shown.</summary>
public abstract class FullscreenAdType : AdTypeBase
{
    const int MaxRetryCount = 3;

    /// <summary>Seconds, once more with each failure.</summary>
    const float RetryInterval = 25;

    Action? _onRewarded;
    double _loadedRevenue;
    int _retryAttempt;
    bool _isDisposed;

    protected FullscreenAdType(string unit) : base(unit)
    {
        // The handlers are attached before Load, so that a result which arrives at once is not
        // missed.
        AdService.Loaded += OnLoaded;
        AdService.LoadFailed += OnLoadFailed;
        AdService.Rewarded += OnRewarded;
        AdService.Hidden += OnHidden;
        Load();
    }

    protected abstract void BeforeShow();

    protected abstract void AfterShow();

    public void SetReward(Action onRewarded) => _onRewarded = onRewarded;

    public double GetLoadedRevenue() => _loadedRevenue;

    public override bool IsReady() => AdService.IsReady(Unit);

    public override bool Show()
    {
        // Without a ready film BeforeShow does not run; a load is asked for and the caller gets
        // false.
        if (!IsReady())
        {
            VelkardLogger.Info($"{GetType().Name} ad is not loaded yet");
            Load();
            return false;
        }
        BeforeShow();
        VelkardLogger.Info($"Show {GetType().Name}");
        AdService.Show(Unit, this is Rewarded);
        return true;
    }

    void Load()
    {
        // The disposed check stops a LoadLater that was still waiting during Dispose from loading
        // the unit again.
        if (!_isDisposed && !IsReady()) AdService.Load(Unit);
    }

    protected virtual void OnLoaded(AdInfo ad)
    {
        if (ad.UnitId != Unit) return;
        _retryAttempt = 0;
        _loadedRevenue = ad.Revenue;
    }

    void OnLoadFailed(AdInfo ad)
    {
        if (ad.UnitId != Unit) return;
        // Failures in a row wait 1 × 25 = 25 seconds, then 50, then 75. The cap keeps later waits
        // at 75 until OnLoaded sets the count back to 0.
        _retryAttempt = Math.Min(_retryAttempt + 1, MaxRetryCount);
        MainThreadDispatcher.Instance.StartRoutine(LoadLater(_retryAttempt * RetryInterval));
    }

    IEnumerator LoadLater(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        Load();
    }

    void OnRewarded(AdInfo ad)
    {
        if (ad.UnitId == Unit) Reward();
    }

    protected void Reward()
    {
        // The callback leaves its field before it runs, so one SetReward pays at most once, and
        // the callback may itself set the next one without losing it.
        var reward = _onRewarded;
        _onRewarded = null;
        _loadedRevenue = 0;
        reward?.Invoke();
    }

    protected virtual void OnHidden(AdInfo ad)
    {
        if (ad.UnitId != Unit) return;
        AfterShow();
        Load();
    }

    public override void Dispose()
    {
        _isDisposed = true;
        // While subscribed, this object would still be called by AdService and kept alive by it.
        AdService.Loaded -= OnLoaded;
        AdService.LoadFailed -= OnLoadFailed;
        AdService.Rewarded -= OnRewarded;
        AdService.Hidden -= OnHidden;
        AdService.Unload(Unit);
    }
}

/// <summary>A film that players choose to watch, for a reward at its end.</summary>
public class Rewarded(string unit) : FullscreenAdType(unit)
{
    public static Action? OnBeforeShow { get; set; }
    public static Action? OnAfterShow { get; set; }

    protected override void BeforeShow() => OnBeforeShow?.Invoke();

    protected override void AfterShow() => OnAfterShow?.Invoke();

    protected override void OnLoaded(AdInfo ad)
    {
        // The base stores the revenue first, so a listener that asks for GetLoadedRevenue gets the
        // new value.
        base.OnLoaded(ad);
        if (ad.UnitId == Unit) AdsManager.OnRewardedAdLoaded?.Invoke(ad.Revenue);
    }
}

/// <summary>A film between other things.</summary>
public class Interstitial(string unit) : FullscreenAdType(unit)
{
    public static Action? OnBeforeShow { get; set; }
    public static Action? OnAfterShow { get; set; }

    /// <summary>Seconds since the start at which the player last came back from a film.</summary>
    public float LastShown { get; private set; }

    protected override void BeforeShow() => OnBeforeShow?.Invoke();

    protected override void AfterShow() => OnAfterShow?.Invoke();

    protected override void OnHidden(AdInfo ad)
    {
        // With resetTimerOnRewarded set, closing another unit's film restarts the interstitial
        // timer as well.
        if (ad.UnitId == Unit || VelkardSettings.AdSettings.resetTimerOnRewarded) LastShown = (float)Time.RealNow;
        base.OnHidden(ad);
        if (ad.UnitId == Unit) Reward();
    }
}

/// <summary>A strip at the lower edge.</summary>
public class Banner : AdTypeBase
{
    public Banner(string unit) : base(unit)
    {
        if (VelkardSettings.AdSettings.showBannerOnLoad) Show();
    }

    public bool IsDisplayed { get; private set; }

    public override bool IsReady() => true;

    /// <summary>
    /// IsDisplayed takes whatever SetBanner returns, and the caller gets the same value.
    /// </summary>
    public override bool Show() => IsDisplayed = AdService.SetBanner(true);

    public void Hide() => IsDisplayed = AdService.SetBanner(false);

    public override void Dispose() => Hide();
}
