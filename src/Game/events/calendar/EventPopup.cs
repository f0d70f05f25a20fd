using System.Collections;

namespace Game;

/// <summary>
/// The screen of an event, with a tab for each of its pages. Only the open page exists; it is made anew each time. When the
/// event is over, the screen goes with all that was opened from it.
/// </summary>
public abstract class EventPopup : UI_Popup
{
    public enum Images { TouchGuard }

    SceneObject _pageBody = null!;
    UI_Page? _currentPanel;

    public abstract EventType Event { get; }

    protected UITabController Tabs { get; private set; } = null!;

    protected Event? Running => DataRepository.Event.GetEventInValid(Event);

    protected override SceneObject Panel => Object.FindChild("Panel")!;

    protected override Group? Backdrop => Object.FindChild("Background")?.Get<Group>();

    public override void FirstSetting()
    {
        base.FirstSetting();
        _pageBody = Object.FindChild("PageBody")!;
        Tabs = Object.GetInChildren<UITabController>(inactive: true)!;
        foreach (var way in new[] { "Background", "ExitBtn" }) Util.FindChild<Button>(Object, way, true)?.AddButtonEvent(Exit);
        Util.FindChild<Button>(Object, "RankBtn", true)?.AddButtonEvent(() => EventUtils.ShowRanking(Event));
        InitTab();
    }

    /// <summary>Says what each tab shows.</summary>
    protected abstract void InitTab();

    public override void Init()
    {
        base.Init();
        StartRoutine(Load());
        if (Running is { } running) Managers.Global.Event.SendEvent_OpenEvent(running);
        this.SetListener(GameObserverType.Game.TIMER, OnTimer);
    }

    /// <summary>The newest records first, then the prizes of a ranking that has ended.</summary>
    IEnumerator Load()
    {
        KeepGuard(true);
        var loading = Object.FindChild("LoadingImage");
        loading?.Active = true;
        yield return UserEvent.GetUserEvent(ignoreTime: false);
        yield return EventUtils.CheckRankingReward(Event);
        loading?.Active = false;
        KeepGuard(false);
        Tabs.DefaultTab();
    }

    /// <summary>Once a second. While it is busy, it waits.</summary>
    protected virtual void OnTimer()
    {
        if (Running != null || IsGuarded) return;
        UI.CloseAbove(this);
        Exit();
    }

    public T ShowPanel<T>() where T : UI_Page
    {
        ClosePanel();
        var page = Pictures.Instantiate(typeof(T).Name, _pageBody)!.Get<T>()!;
        _currentPanel = page;
        page.Init();
        return page;
    }

    /// <summary>The open page, if it is of this kind.</summary>
    public T? GetPanel<T>() where T : UI_Page => _currentPanel as T;

    void ClosePanel()
    {
        if (_currentPanel == null) return;
        _currentPanel.Close();
        Pictures.Destroy(_currentPanel.Object);
        _currentPanel = null;
    }

    public override void Reset()
    {
        ClosePanel();
        base.Reset();
    }
}
