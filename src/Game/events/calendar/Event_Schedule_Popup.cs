namespace Game;

/// <summary>What is on: the great event of the week with those beside it, all of them day by day, and the season of the tribes.</summary>
public partial class Event_Schedule_Popup : UI_Popup
{
    public enum PageType { Main, Schedule, Season }

    public enum Pages { PageSchedule, PageMain, PageSeason }
    public enum Images { TouchGuard, MainImage, MainSwipeImage, MainIcon, MainRewardIcon, MainStatus, Summer, Undead }
    public enum Texts { MainNameText, MainDescText, MainComing, NoneMain, NoneSub, ScheduleNow, SeasonTitleText, SeasonMBRText, SeasonPAText, SeasonTribeText }
    public enum Buttons { TabScheduleBtn, TabMainBtn, TabSeasonBtn, MainPrevBtn, MainNextBtn, Background }

    record Entry(EventScheduleData Look, Event Event);

    static readonly (PageType Page, Pages Body, Buttons Tab)[] _pages =
    [
        (PageType.Main, Pages.PageMain, Buttons.TabMainBtn),
        (PageType.Schedule, Pages.PageSchedule, Buttons.TabScheduleBtn),
        (PageType.Season, Pages.PageSeason, Buttons.TabSeasonBtn),
    ];

    List<Entry> _mainScheduleData = [], _subScheduleData = [];
    UITabController _tabs = null!;
    PageType _pageType;

    protected override SceneObject Panel => Part("Panel");

    protected override Group Backdrop => GetButton(Buttons.Background).Object.GetOrAdd<Group>();

    public override void FirstSetting()
    {
        base.FirstSetting();
        _tabs = Object.GetInChildren<UITabController>(inactive: true)!;
        foreach (var (page, _, tab) in _pages) GetButton(tab).AddButtonEvent(() => ShowPage(page));
        GetButton(Buttons.Background).AddButtonEvent(Exit);
        WatchSeason();
        SetMainPage();
        SetSchedulePage();
    }

    public override void Init()
    {
        base.Init();
        InitData();
        ShowPage(PageType.Main);
        OnTimer();
        this.SetListener(GameObserverType.Game.TIMER, OnTimer);
        _autoSwipe = StartRoutine(AutoSwipe());
    }

    /// <summary>Of each kind the next one, and what is on before what is to come.</summary>
    void InitData()
    {
        List<Entry> all =
        [
            .. DataRepository.EventSchedule.GetEventSchedules().Where(named => named.IsReady() && EventDoors.Has(named.Type)).DistinctBy(named => named.Type)
                .Select(named => (Look: Pictures.GetEventSchedule(named), named)).Where(row => row.Look != null).Select(row => new Entry(row.Look!, row.named))
                .OrderBy(row => row.Event.Phase != EventPhase.OnGoing),
        ];
        (_mainScheduleData, _subScheduleData) = (all.FindAll(row => row.Look.IsMain), all.FindAll(row => !row.Look.IsMain));
    }

    public void ShowPage(PageType page)
    {
        _pageType = page;
        foreach (var (other, body, tab) in _pages)
        {
            GetObject(body).Active = other == page;
            if (other == page) _tabs.Refresh($"{tab}");
        }
        if (page == PageType.Main) ShowMainPage();
        else if (page == PageType.Schedule) ShowSchedulePage();
        else ShowSeasonPage();
    }

    /// <summary>Once a second. When one of them is over, the calendar begins anew.</summary>
    public void OnTimer()
    {
        GetTextMesh(Texts.ScheduleNow).Text = TextUtils.GetUTCFormat(TimeManager.CurrentTime);
        if (!_mainScheduleData.Concat(_subScheduleData).Any(row => row.Event.Phase == EventPhase.Invalid)) return;
        InitData();
        ShowPage(PageType.Main);
    }

    // --- On to the events

    /// <summary>The screen of the event of this kind that is on, or still pays out.</summary>
    public static void ShowEventPopup(EventType type)
    {
        if (DataRepository.Event.GetEventInValid(type) is { } running) ShowEventPopup(running);
        else UI.ShowTextNotify("event_period_expired");
    }

    public static void ShowEventPopup(Event eventData) => EventDoors.Open(eventData);

    void Open(Entry entry)
    {
        if (entry.Event.Phase is not (EventPhase.OnGoing or EventPhase.After))
        {
            UI.ShowPopupUI<Event_Info_Popup>().InitInfo(entry.Look);
            return;
        }
        UI.ClosePopupUI(this);
        if (!entry.Look.IsMain) Session.WriteData("RecentOpenEventId", entry.Event.Id);
        ShowEventPopup(entry.Look.EventType);
    }

    // --- The season

    void WatchSeason() => GetButton(Buttons.TabSeasonBtn).Get<UIRedDotHandler>()?.Init(UI_GameScene_Home.IsSeasonReddotActive, GameObserverType.Data.ON_UPDATE);

    void ShowSeasonPage()
    {
        UI_GameScene_Home.MarkSeasonPageSeen();
        WatchSeason();
        var season = TribeDefine.GetCurrentSeason(TimeManager.CurrentTime);
        GetImage(Images.Summer).Object.Active = season == TribeDefine.Season.Summer;
        GetImage(Images.Undead).Object.Active = season == TribeDefine.Season.Undead;
        if (!UI_GameScene_Home.IsSeasonNews) return;
        var key = $"{season}_season".ToLowerInvariant();
        GetTextMesh(Texts.SeasonTitleText).Say(key);
        GetTextMesh(Texts.SeasonMBRText).Say($"{key}_mbr");
        GetTextMesh(Texts.SeasonPAText).Say($"{key}_pa");
        GetTextMesh(Texts.SeasonTribeText).Say($"{key}_tribe");
    }
}
