using System.Collections;

namespace Game;

/// <summary>The screen of an event. When the event is over, it goes with all that was opened from it.</summary>
public abstract class EventScreen : UI_Popup
{
    public enum Images { TouchGuard }

    public abstract EventType Event { get; }

    protected Event? Running => DataRepository.Event.GetEventInValid(Event);

    protected override SceneObject Panel => Part("Panel");

    protected override Group? Backdrop => FindChild<Group>("Background");

    public override void FirstSetting()
    {
        base.FirstSetting();
        foreach (var way in new[] { "Background", "ExitBtn" }) FindChild<Button>(way)?.AddButtonEvent(Exit);
        FindChild<Button>("RankBtn")?.AddButtonEvent(() => EventUtils.ShowRanking(Event));
    }

    public override void Init()
    {
        base.Init();
        StartRoutine(Load());
        if (Running is { } running) Managers.Global.Event.SendEvent_OpenEvent(running);
        this.SetListener(GameObserverType.Game.TIMER, OnTimer);
    }

    /// <summary>The newest records first, then the prizes of all rankings that have ended: the server tells of them only once.</summary>
    IEnumerator Load()
    {
        KeepGuard(true);
        var loading = FindChild("LoadingImage");
        loading?.Active = true;
        yield return UserEvent.GetUserEvent(ignoreTime: false);
        yield return EventUtils.CheckRankingRewards();
        loading?.Active = false;
        KeepGuard(false);
        OnLoaded();
    }

    protected abstract void OnLoaded();

    /// <summary>Once a second. While it is busy, it waits.</summary>
    protected virtual void OnTimer()
    {
        if (Running != null || IsGuarded) return;
        UI.CloseAbove(this);
        Exit();
        UI.ShowTextNotify("event_period_expired");
    }
}
