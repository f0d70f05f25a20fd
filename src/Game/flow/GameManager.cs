using System.Collections;

namespace Game;

/// <summary>The second hand of the game: once a second everything at home counts on, and once a day the player's day begins.</summary>
public partial class GameManager : Component
{
    const float MusicAtHome = 0.07f;

    /// <summary>From then on nobody counts as invited any more.</summary>
    const int HatchesForInvitation = 40;

    readonly List<Action> _timerEventList = [];
    readonly HashSet<string?> _failures = [];
    DateTimeOffset _lastDailyTime;
    Routine? _timeDayCo;

    // Trials that the services run with some of the players.
    public static bool IsFBMutationRateFever => RemoteConfig.GetBool("MutationRateFever");

    public static int AB_MutationRateFeverType3 => RemoteConfig.GetInt("MutationRateFeverType3");

    public static bool IsLimitGroupCount => RemoteConfig.GetBool("HuntUnitGroupCountLimit");

    public void Init()
    {
        BuildShowCam();
        CountFirstStart();
        RememberFirstVersion();
        Managers.Global.Event.DayCheck();
        UI.OneTime.ShowAll();
        SetAnimationFrame(Define.PlayType.Home);
        Setting_Popup.SetGraphicQuality(Settings.GraphicQuality);
        if (string.IsNullOrEmpty(Me.InviteUser) && Me.UnitCounter < HatchesForInvitation) Attribution.OnLink = Managers.Instance.OnDeepLinkResolved;
    }

    protected override void OnStart()
    {
        StartRoutine(TimerCo());
        BeginLessons();
        Managers.Global.Sound.PlayBG(Define.PlayType.Home, MusicAtHome);
        RegisterProducts();
        TaskUtil.TaskDelay(this, BeforeSkins, HomeSkinCheck);
        if (!Settings.TutorialDeadUnit) this.SetListener(GameObserverType.Data.DeadUnitDatas, StartTutorialDeadUnit);
        ItemFirebase();
        StartRoutine(PlayTimeCo());
        this.SetListener(GameObserverType.Data.HomeSkinChange, HomeSkinCheck);
    }

    /// <summary>Called once a second, until it is removed or fails.</summary>
    public void AddTimerListener(Action listener)
    {
        if (!_timerEventList.Contains(listener)) _timerEventList.Add(listener);
    }

    public void RemoveTimerListener(Action listener) => _timerEventList.Remove(listener);

    IEnumerator TimerCo()
    {
        _lastDailyTime = TimeManager.CurrentTime;
        while (true)
        {
            Services.Fever.FeverTimer();
            foreach (var listener in _timerEventList.ToArray()) Tick(listener);
            CheckDay();
            Announce();
            yield return Util.GetWait(1);
        }
    }

    /// <summary>A screen that fails on the tick must not stop the clock. It would fail every second, so it is told of once.</summary>
    void Announce()
    {
        try
        {
            GameObserver.Call(GameObserverType.Game.TIMER);
        }
        catch (Exception failure)
        {
            if (_failures.Add(failure.StackTrace)) Log.Exception(failure, this);
        }
    }

    void Tick(Action listener)
    {
        try
        {
            listener();
        }
        catch (Exception failure)
        {
            // It would fail again every second.
            _timerEventList.Remove(listener);
            Log.Exception(failure, listener.Target);
        }
    }

    void CheckDay()
    {
        var now = TimeManager.CurrentTime;
        // A reply that was under way at midnight sets the clock back by a moment. A clock that was days ahead is another matter.
        if (now.UtcDateTime.Date == _lastDailyTime.UtcDateTime.Date || _lastDailyTime - now is { Ticks: > 0, TotalMinutes: < 1 }) return;
        _lastDailyTime = now;
        StopRoutine(_timeDayCo);
        _timeDayCo = StartRoutine(TimeDayCo());
    }

    IEnumerator TimeDayCo()
    {
        // Not all players may ask in the same second.
        yield return Util.GetWait(Device.Random.Next(Math.Max(1, Managers.Global.Config.GetConfig<int>("TimeDayDelayValue"))));
        yield return Api.TimeDay().OnResult((ok, reply) =>
        {
            if (ok) OneTimePopup.Keep(Json.ReadObject(reply));
        });
        yield return Api.GetUserEvent().OnResult((ok, reply) =>
        {
            if (ok) UserEvent.Instance.Apply(reply);
        });
        Managers.Global.Event.DayCheck();
        GameObserver.Call(GameObserverType.Game.DAILY);
        UI.OneTime.ShowContest();
        UI.OneTime.ShowEventRankingReward();
        UI.OneTime.ShowTribeSeason();
    }
}
