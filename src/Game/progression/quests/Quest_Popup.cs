namespace Game;

/// <summary>All quests and the pass that they fill: the next goal, today's and this week's quests, and the way of rewards.</summary>
public partial class Quest_Popup : UI_Popup
{
    public enum Buttons { DailyQuestBtn, WeeklyQuestBtn, QuestClearBtn, QuestClaimAllBtn, IAPPassBtn, IAPGrowthBtn, IAPBattleBtn, ExitBtn, Background, ShopBtn }
    public enum Pages { PageMainQuest, PageQuest, PagePass }
    public enum Images { PassProgressGauge, TouchGuard }
    public enum Texts { QuestRemainText, QuestClearText, PassRemainText, PassProgressText, PassLevelText }

    public enum PageType { Main = 0, Quest = 1, Pass = 2 }
    public enum QuestTabType { Daily = 0, Weekly = 1 }

    static readonly string[] Tabs = ["MainBtn", "QuestBtn", "PassBtn"];

    static readonly Color Chosen = Tones.Ink, Resting = new(0.5f, 0.5f, 0.5f);

    SceneObject _panel = null!, _emptyRecommend = null!, _passActive = null!, _passActiveText = null!;
    Group _background = null!;
    RecyclingList _scrollMain = null!, _scrollQuest = null!, _scrollPass = null!;
    UITabController _tabController = null!;
    UI_QuestItem _mainQuestItem = null!;
    PageType _currentPage;
    QuestTabType _currentQuestTab;
    List<QuestItem> _cachedSortDaily = [], _cachedSortWeekly = [], _cachedSortMain = [];

    /// <summary>Of the tabs of day and week, and of the button for their bonus: resting, chosen or ready.</summary>
    public Sprite[] QuestTabSprites { get; set; } = [];
    public Sprite[] QuestClaimSprites { get; set; } = [];

    protected override SceneObject Panel => _panel;

    protected override Group Backdrop => _background;

    static QuestRepository Sheet => DataRepository.Instance.QuestData;

    static QuestContainer Quests => Me.Quests;

    List<QuestItem> TabQuests => _currentQuestTab == QuestTabType.Daily ? _cachedSortDaily : _cachedSortWeekly;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _panel = Part("Panel");
        _background = Part("Background").GetOrAdd<Group>();
        (_emptyRecommend, _passActive, _passActiveText) = (Part("EmptyRecommend"), Part("PassActive"), Part("PassActiveText"));
        _mainQuestItem = GetObject(Pages.PageMainQuest).Part<UI_QuestItem>("MainQuest");
        _scrollMain = ListOf(Pages.PageMainQuest, (i, row) => row.Get<UI_QuestItem>()!.InitNormal(_cachedSortMain[i]));
        _scrollQuest = ListOf(Pages.PageQuest, (i, row) => row.Get<UI_QuestItem>()!.InitNormal(TabQuests[i]));
        _scrollPass = ListOf(Pages.PagePass, (i, row) =>
            row.Get<UI_LevelPassItem>()!.Init(Sheet.LevelPassData, Quests.LevelPass, i - 1, isFirstItem: i == 0, ShowPassClaimAll));

        _tabController = Object.GetInChildren<UITabController>(inactive: true)!;
        foreach (var page in Enum.GetValues<PageType>()) _tabController.SetAction(Tabs[(int)page], () => ShowPage(page));
        SetRedDots();
        BindButtons();
    }

    RecyclingList ListOf(Pages page, Action<int, SceneObject> fill)
    {
        var list = GetObject(page).GetInChildren<RecyclingList>(inactive: true)!;
        list.Fill += fill;
        return list;
    }

    void BindButtons()
    {
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.Background).AddButtonEvent(Exit);
        GetButton(Buttons.DailyQuestBtn).AddButtonEvent(() => SelectQuestTab(QuestTabType.Daily));
        GetButton(Buttons.WeeklyQuestBtn).AddButtonEvent(() => SelectQuestTab(QuestTabType.Weekly));
        GetButton(Buttons.QuestClaimAllBtn).AddButtonEvent(ClaimAllQuests);
        GetButton(Buttons.ShopBtn).AddButtonEvent(() => UI.ShowPopupUI<BoneAmmoShop_Popup>().SelectTab(BoneAmmoShop_Popup.TabType.Content));
        foreach (var offer in new[] { Buttons.IAPPassBtn, Buttons.IAPGrowthBtn, Buttons.IAPBattleBtn }) GetButton(offer).AddButtonEvent(ShowPassPage);
    }

    static void ShowPassPage() => UI.ShowPopupUI<Quest_PassPage_Popup>();

    public override void Init()
    {
        base.Init();
        CachedQuest();
        ShowPage(PageType.Quest);
        this.SetListener(GameObserverType.Game.TIMER, RefreshTimer);
        this.SetListener(GameObserverType.Data.Quests, () =>
        {
            CachedQuest();
            QuestClearRefresh();
            RefreshKeepQuest();
            RefreshPass(keepPosition: true);
            RefreshRedDot();
        });
        this.SetListener(GameObserverType.Game.DAILY, () =>
        {
            CachedQuest();
            ShowPage(PageType.Quest);
        });
    }

    // --- Pages

    public void ShowPage(PageType page)
    {
        _currentPage = page;
        _tabController.Refresh(Tabs[(int)page]);
        foreach (var other in Enum.GetValues<Pages>()) GetObject(other).Active = (int)other == (int)page;
        if (page == PageType.Main)
        {
            _scrollMain.Init(_cachedSortMain.Count);
            _emptyRecommend.Active = !ShowRecommended();
        }
        else if (page == PageType.Quest) SelectQuestTab(_currentQuestTab);
        else
        {
            RefreshPass(keepPosition: false);
            if (Quests.LevelPass is { ExpireAt: not null } pass) _scrollPass.ScrollTo(pass.Level - 1);
        }
        RefreshRedDot();
    }

    /// <summary>False when there is nothing more to recommend.</summary>
    bool ShowRecommended()
    {
        var quest = Services.Game.GetRecommendQuest();
        _mainQuestItem.Object.Active = quest != null;
        if (quest != null) _mainQuestItem.InitNormal(quest);
        return quest != null;
    }

    public void SelectQuestTab(QuestTabType tab)
    {
        _currentQuestTab = tab;
        _scrollQuest.Init(TabQuests.Count);
        foreach (var (button, type) in new[] { (Buttons.DailyQuestBtn, QuestTabType.Daily), (Buttons.WeeklyQuestBtn, QuestTabType.Weekly) })
        {
            GetButton(button).Get<Image>()!.Sprite = QuestTabSprites[type == tab ? 1 : 0];
            GetButton(button).Object.GetInChildren<Label>(inactive: true)!.Color = type == tab ? Chosen : Resting;
        }
        QuestClearRefresh();
        RefreshTimer();
    }

    /// <summary>What can be collected comes first, and what is done last.</summary>
    void CachedQuest()
    {
        _cachedSortDaily = Sorted(Quests.Daily);
        _cachedSortWeekly = Sorted(Quests.Weekly);
        _cachedSortMain = Sorted(Quests.Main);
        GetButton(Buttons.QuestClaimAllBtn).Object.Active = Quests.GetClaimableQuest().Count > 0;
    }

    static List<QuestItem> Sorted(List<QuestItem> quests) =>
        [.. quests.Where(quest => quest.IsListed).OrderBy(quest => quest.IsClaim ? 2 : quest.IsClear(Sheet.ClearData) ? 0 : 1)];

    /// <summary>The lists stay where the player has scrolled to.</summary>
    void RefreshKeepQuest()
    {
        if (_currentPage == PageType.Main)
        {
            _scrollMain.Refresh(_cachedSortMain.Count);
            ShowRecommended();
        }
        else if (_currentPage == PageType.Quest) _scrollQuest.Refresh(TabQuests.Count);
    }

    void RefreshTimer()
    {
        var left = _currentQuestTab == QuestTabType.Daily ? TimeManager.Instance.GetTomorrowRemain() : TimeManager.Instance.GetNextWeekRemain();
        GetTextMesh(Texts.QuestRemainText).Say("quest_remaintime", TextUtils.GetRemainFormat(new TimeSpan(left)));
        // The next pass begins while this is open.
        var passLeft = Quests.LevelPass?.ExpireAt - TimeManager.CurrentTime;
        GetTextMesh(Texts.PassRemainText).Object.Parent!.Active = passLeft >= TimeSpan.Zero;
        if (passLeft >= TimeSpan.Zero) GetTextMesh(Texts.PassRemainText).Text = TextUtils.GetRemainFormat(passLeft.Value);
    }
}
