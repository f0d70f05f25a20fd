namespace Game;

/// <summary>Gifts for the first days in the game: one for each day, and a large one for a week without a gap.</summary>
public class Attendance_Popup : UI_Popup
{
    public enum Pages { PageD14, PageD7 }
    public enum Buttons { Background, ExitBtn, D7ClaimAll }
    public enum Images { TouchGuard, D7ProgressBar, D7Complete }
    public enum Texts { Pass7RemainText, Pass14RemainText, D7WorthText }

    SceneObject _panel = null!, _d7Text = null!;
    Group _background = null!;
    UITabController _tabController = null!;
    RecyclingList _scroll = null!;
    UI_UnitImage _d7UnitImage = null!;
    Pages _currentPage;
    bool _firstShow;

    /// <summary>Of the button for the week: not complete, complete.</summary>
    public Sprite[] ClaimSprites { get; set; } = [];

    protected override SceneObject Panel => _panel;

    protected override Group Backdrop => _background;

    static AttendanceRepository Sheet => DataRepository.Instance.AttendanceData;

    /// <summary>Nothing any more once the time is over; then this screen has nothing to say and closes.</summary>
    AttendanceData? Days
    {
        get
        {
            var days = Me.Attendance.GetAttendance(AttendanceType.NEW);
            if (days == null) ClosePopupUI();
            return days;
        }
    }

    public override void FirstSetting()
    {
        base.FirstSetting();
        _panel = Part("Panel");
        _background = Part("Background").GetOrAdd<Group>();
        _tabController = Object.GetInChildren<UITabController>(inactive: true)!;
        _scroll = GetObject(Pages.PageD14).GetInChildren<RecyclingList>(inactive: true)!;
        _scroll.Fill += OnFillPass;
        _d7Text = Part("D7Text");
        _d7UnitImage = Part<UI_UnitImage>("D7UnitImage");

        _tabController.SetAction("Tab14DayBtn", () => ShowPage(Pages.PageD14));
        _tabController.SetAction("Tab7DayBtn", () => ShowPage(Pages.PageD7));
        GetTextMesh(Texts.D7WorthText).Say("purchase_worth", "3");
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.Background).AddButtonEvent(Exit);
        GetButton(Buttons.D7ClaimAll).AddButtonEvent(ClaimStreak);
    }

    void OnFillPass(int day, SceneObject row) => row.Get<UI_AttendanceItem>()!.Init(AttendanceType.NEW, day, ShowClaimAll);

    public override void Init()
    {
        base.Init();
        ShowPage(Pages.PageD14);
        RefreshRemainTime();
        this.SetListener(GameObserverType.Data.Attendance, () => ShowPage(_currentPage));
        this.SetListener(GameObserverType.Game.TIMER, RefreshRemainTime);
    }

    public void ShowPage(Pages page)
    {
        if (Days is not { } days) return;
        _currentPage = page;
        _tabController.Refresh(page == Pages.PageD14 ? "Tab14DayBtn" : "Tab7DayBtn");
        foreach (var other in Enum.GetValues<Pages>()) GetObject(other).Active = other == page;
        if (page == Pages.PageD7) ShowStreak(days);
        else
        {
            _scroll.Init(Sheet.DailyRewards[AttendanceType.NEW].Count);
            if (!_firstShow) _scroll.ScrollTo(days.AccumulatedDays - 1);
            _firstShow = true;
        }
    }

    void ShowStreak(AttendanceData days)
    {
        var reached = days.HasStreak ? AttendanceData.Streak : days.ContinuousDays;
        GetImage(Images.D7ProgressBar).Fill = (float)reached / AttendanceData.Streak;
        _d7UnitImage.SetUnitInfo(Me.GetMyZorvik()?.Status.Skin);
        _d7UnitImage.Object.SetPositionX(_d7Text.Child(reached)!.Rect!.AnchoredPosition.X);
        GetButton(Buttons.D7ClaimAll).Get<Image>()!.Sprite = ClaimSprites[days.HasStreak ? 1 : 0];
        GetButton(Buttons.D7ClaimAll).Object.Active = days.ClaimContinuousDays == 0;
        GetImage(Images.D7Complete).Object.Active = days.ClaimContinuousDays > 0;
    }

    void RefreshRemainTime()
    {
        if (Days is not { } days) return;
        var rest = TextUtils.GetRemainFormat(days.ValidDateTime - TimeManager.CurrentTime);
        GetTextMesh(Texts.Pass7RemainText).Text = GetTextMesh(Texts.Pass14RemainText).Text = rest;
    }

    // --- Claims

    void ShowClaimAll()
    {
        if (Days is not { } days) return;
        var items = Sheet.DailyRewards[AttendanceType.NEW][days.ClaimAccumulatedDays..days.AccumulatedDays].SelectMany(day => day).ToList();
        ClaimAll_Popup.Ask(items, () => Api.AttendanceClaim(AttendanceType.NEW, isContinuous: false),
            (claimed, _) => claimed.ForEach(UI.StartNewsLetterEffect));
    }

    void ClaimStreak()
    {
        if (Days is not { } days) return;
        if (!days.HasStreak) UI.ShowTextNotify("attendance_invalid_claim");
        else if (days.ClaimContinuousDays == 0) Api.AttendanceClaim(AttendanceType.NEW, isContinuous: true).OnResult((ok, _) =>
        {
            if (ok) Array.ForEach(Sheet.New7DaysRewards, UI.StartNewsLetterEffect);
        });
    }
}
