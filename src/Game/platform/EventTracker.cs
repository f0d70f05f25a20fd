/*
 * Sends game events and ad revenue to Analytics, and some milestones to Attribution.
 * AfterSceneLoad starts over: it waits for Velkard, then for the analytics check, and only then
 * opens the way. Until that point WhenReady queues the calls, and Start empties the queue in
 * order. Attribution events do not pass through the queue.
 */
using System.Globalization;

namespace Game;

/// <summary>Hands milestones to the statistics. What happens before they are ready is told afterwards, in order.</summary>
public static class EventTracker
{
    static readonly Queue<Action> _waiting = [];
    static int _interstitialAdCount, _rewardedAdCount;

    public static bool IsInitialized { get; private set; }

    public static void AfterSceneLoad()
    {
        IsInitialized = false;
        _waiting.Clear();
        Initialize();
    }

    static void Initialize()
    {
        // Before Velkard is ready the method subscribes itself and runs again from the event.
        if (!Velkard.isInitialized) Velkard.onVelkardInitialized += Initialize;
        else Start().Forget();
    }

    static async Task Start()
    {
        // After a failed check IsInitialized stays false, and events go on being queued.
        if (!await Analytics.CheckDependencies())
        {
            VelkardLogger.Error("The analytics service is not available");
            return;
        }
        Analytics.UserId = Prefs.GetString("UserId");
        // Removing the handler first keeps it single when AfterSceneLoad runs again; otherwise
        // each payment would be counted twice.
        AdService.RevenuePaid -= SendRevenue;
        AdService.RevenuePaid += SendRevenue;
        // Logged directly and before the queue is emptied, so app_open precedes the events that
        // waited.
        Analytics.LogEvent("app_open");
        IsInitialized = true;
        while (_waiting.TryDequeue(out var call)) call();
    }

    static void WhenReady(Action call)
    {
        if (IsInitialized) call();
        else _waiting.Enqueue(call);
    }

    public static void LogCustomEvent(string name, string parameter, string value) =>
        WhenReady(() => Analytics.LogEvent(name, (parameter, value)));

    public static void LogCustomEvent(string name, Dictionary<string, string>? parameters = null) => WhenReady(() =>
        Analytics.LogEvent(name, [.. (parameters ?? []).Select(parameter => (parameter.Key, (object?)parameter.Value))]));

    public static void LogAttributionEvent(string name) => Attribution.Event(name);

    public static void TryStage(int stage, string name) => LogCustomEvent("Try", name, StageText(stage, name));

    public static void ClearStage(int stage, string name)
    {
        if (stage is 10 or 20 or 30) Attribution.Event($"Stage_{stage}");
        LogCustomEvent("Clear", name, StageText(stage, name));
    }

    /// <summary>
    /// Stage 7 of "Map" becomes "Map 007"; the invariant culture keeps the text alike on every
    /// device.
    /// </summary>
    static string StageText(int stage, string name) => string.Create(CultureInfo.InvariantCulture, $"{name} {stage:000}");

    /// <summary>The address itself never goes into the log.</summary>
    public static void InitiateOnDeviceConversion(string mail) => WhenReady(() => Analytics.LogEvent("on_device_conversion", ("hasMail", mail != "")));

    static void SendRevenue(AdInfo ad)
    {
        // Formats other than REWARDED share one counter, which starts at "Count 000".
        var count = ad.Format == "REWARDED" ? CountRewarded() : string.Create(CultureInfo.InvariantCulture, $"Count {_interstitialAdCount++:000}");
        Analytics.LogEvent("ad_impression", ("ad_platform", "zorvik"), ("ad_source", "zorvik"), ("ad_unit_name", ad.UnitId),
            ("ad_format", ad.Format), ("currency", "USD"), ("value", ad.Revenue), ("ad_count", count));
    }

    static string CountRewarded()
    {
        // The day's count is raised before use, the run's count after it: with 4 saved for today,
        // PlayDayTotal 12 and the first film of the run, the result is "Count_012_005_000".
        var today = Prefs.GetInt("TodayRvCount") + 1;
        Prefs.SetInt("TodayRvCount", today);
        return string.Create(CultureInfo.InvariantCulture, $"Count_{Prefs.GetInt("PlayDayTotal"):000}_{today:000}_{_rewardedAdCount++:000}");
    }
}
