namespace Game;

/// <summary>Packages: those of this week first, then those that are always there.</summary>
public class IAP_SpecialShop_Popup : ShopFrame
{
    const int None = -1;

    static readonly Dictionary<string, string> SeasonalIcons = new()
    {
        ["zorvik_custom_seasonal_package"] = "Custom",
        ["zorvik_war_seasonal_package"] = "War",
        ["zorvik_icebox_seasonal_package"] = "Icebox",
        ["zorvik_golden_item_seasonal_package"] = "GoldenItem",
        ["zorvik_green_pheromone_seasonal_package"] = "GreenPheromone",
        ["zorvik_blue_pheromone_seasonal_package"] = "BluePheromone",
        ["zorvik_base_bubble_seasonal_package"] = "Bubble",
        ["zorvik_rune_seasonal_package"] = "Rune",
        ["zorvik_gold_ticket_seasonal_package"] = "GoldTicket",
        ["zorvik_soul_seasonal_package"] = "Soul",
        ["zorvik_resource_seasonal_package"] = "Resource",
        ["zorvik_base_move_ticket_seasonal_package"] = "MoveTicket",
        ["zorvik_metal_seasonal_package"] = "Metal",
    };

    /// <summary>The popup of each kind of page.</summary>
    static readonly Dictionary<IAPPageType, string> Pages = new()
    {
        [IAPPageType.Interstitial] = nameof(IAP_SpecialShop_Interstitial_Popup),
        [IAPPageType.Card] = nameof(IAP_SpecialShop_Card_Popup),
        [IAPPageType.Pass] = nameof(IAP_GrowthPass_Popup),
    };

    readonly List<IAPShopData> _shopDatas = [];
    readonly List<UI_SpecialShopTabButton> _tabButtons = [];
    ScrollView _buttonsScrollRect = null!;
    SpecialShopPage? _page;
    int _currentPageIndex = None;
    DateTimeOffset _nextMondayUTC;

    /// <summary>The week has changed here, and what was bought in the last one still counts until the server has said so too.</summary>
    bool _awaitsNewWeek;

    static DataManager Shop => Managers.Global.Data;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _buttonsScrollRect = Object.GetInChildren<ScrollView>()!;
        _nextMondayUTC = Util.GetNextMondayUTC();
    }

    public override void Init()
    {
        base.Init();
        RefreshUI();
        this.SetListener(GameObserverType.Game.TIMER, UpdateTimer);
        this.SetListener(GameObserverType.Data.DailyCount, FollowDay);
        this.SetListener(GameObserverType.Data.LevelPassData, CheckReddot);
    }

    /// <summary>Makes the tabs and opens the first one that has news, or the first. The bar has more tabs than room.</summary>
    public void RefreshUI()
    {
        foreach (var tab in _tabButtons) Pictures.Destroy(tab.Object);
        _tabButtons.Clear();
        _shopDatas.Clear();
        _shopDatas.AddRange([.. Shop.GetSeasonalDatas().Where(IsShown), .. DataRepository.Instance.IAPSpecialShopData.NonSeasonalDatas.Where(IsShown)]);
        foreach (var (index, data) in _shopDatas.Index()) AddTab(index, data);
        _buttonsScrollRect.Content.Rect!.Rebuild();
        CheckReddot();
        _currentPageIndex = None;
        var first = Math.Max(0, _shopDatas.FindIndex(HasNews));
        _buttonsScrollRect.Position01 = new((float)first / Math.Max(1, _shopDatas.Count - 1), 0);
        ShowPage(first);
    }

    static bool IsShown(IAPShopData data) => Shop.CanShowSpecialShopTab(data.ShowCondition);

    void AddTab(int index, IAPShopData data)
    {
        if (Pictures.Instantiate(nameof(UI_SpecialShopTabButton), _buttonsScrollRect.Content)?.Get<UI_SpecialShopTabButton>() is not { } tab) return;
        tab.SetIcon(IconOf(data));
        tab.SetActive(false);
        tab.SetButtonEvent(() => ShowPage(index));
        _tabButtons.Add(tab);
    }

    static Sprite? IconOf(IAPShopData data) => data.TabType switch
    {
        IAPTabType.Seasonal => Pictures.Load<Sprite>($"IAP_Bottom_Tab_Seasonal_{SeasonalIcons.GetValueOrDefault(data.ProductInfoList[0].Key)}"),
        IAPTabType.Rune => Pictures.GetItemSprite(Define.ItemType.RuneSummonTicket),
        IAPTabType.Soul => Pictures.GetItemSprite(Define.ItemType.Soul),
        IAPTabType.Growth => Pictures.Load<Sprite>("Level-up_Pass_Label_Gold"),
        var type => Pictures.Load<Sprite>($"IAP_Bottom_Tab_{type}"),
    };

    public void ShowPage(int index)
    {
        if (index == _currentPageIndex) return;
        _currentPageIndex = index;
        if (index >= _shopDatas.Count)
        {
            Log.Error("Invalid index or data");
            return;
        }
        foreach (var (i, tab) in _tabButtons.Index()) tab.SetActive(i == index);
        _page = ShowPage<SpecialShopPage>(Pages[_shopDatas[index].PageType]);
        _page?.SetIAPData(_shopDatas[index]);
    }

    /// <summary>A gift of the day on the first tabs, and what the last one has to give to those who grow.</summary>
    void CheckReddot()
    {
        foreach (var (data, tab) in _shopDatas.Zip(_tabButtons)) tab.SetReddotActive(HasNews(data));
    }

    static bool HasNews(IAPShopData data) => data.TabType == IAPTabType.Growth ? Shop.HasGrowthReward() : Shop.HasFreeReward(data);

    void UpdateTimer()
    {
        if (TimeManager.CurrentTime <= _nextMondayUTC) return;
        _nextMondayUTC = Util.GetNextMondayUTC();
        _awaitsNewWeek = true;
        // What lies over the page speaks of last week's packages.
        UI.CloseAbove(this);
        RefreshUI();
    }

    void FollowDay()
    {
        CheckReddot();
        if (!_awaitsNewWeek || Me.DailyCount.WeeklyIapPurchase.Count > 0) return;
        _awaitsNewWeek = false;
        _page?.RefreshUI();
    }
}
