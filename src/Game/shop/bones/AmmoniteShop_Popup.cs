namespace Game;

/// <summary>
/// Things for ammonites: some for the month, and some for the day or the week. New ones come by themselves, or when the player
/// asks.
/// </summary>
public class AmmoniteShop_Popup : ShopPage
{
    public enum Texts { PointCountText, MonthlyRefreshTime, DWRefreshTime, DWRefreshText, MonthlyRefreshText, DWRefreshTicketText, MonthlyRefreshTicketText }
    public enum Buttons { MonthlyRefreshBtn, DWRefreshBtn, DailyTabBtn, WeeklyTabBtn, TipBtn }
    public enum Images { MonthlyRefreshWithTicketIcon, DWRefreshWithTicketIcon }
    public enum ShopTabType { Daily = 0, Weekly = 1 }

    /// <summary>A shelf with the controls that belong to it.</summary>
    sealed record Shelf(SceneObject Content, Texts Free, Texts Paid, Images Ticket, Buttons Refresh);

    Shelf _monthly = null!, _dw = null!;
    ShopTabType _currentTab;
    bool _isRefreshing;

    /// <summary>When the goods on each shelf came.</summary>
    List<DateTimeOffset> _stocks = [];

    public SceneObject MonthlyContent { get; set; } = null!;
    public SceneObject DwContent { get; set; } = null!;

    /// <summary>Of a tab that is closed, and of the open one.</summary>
    public Sprite[] TabSprites { get; set; } = [];

    ShopContainerType OpenShop => _currentTab == ShopTabType.Daily ? ShopContainerType.AmmoniteDaily : ShopContainerType.AmmoniteWeekly;

    static int Ammonites => (int)Me.GetItem(Define.ItemType.Ammonite);

    public override void FirstSetting()
    {
        base.FirstSetting();
        _monthly = new(MonthlyContent, Texts.MonthlyRefreshText, Texts.MonthlyRefreshTicketText, Images.MonthlyRefreshWithTicketIcon,
            Buttons.MonthlyRefreshBtn);
        _dw = new(DwContent, Texts.DWRefreshText, Texts.DWRefreshTicketText, Images.DWRefreshWithTicketIcon, Buttons.DWRefreshBtn);
        GetButton(Buttons.DailyTabBtn).AddButtonEvent(() => ChangeTab(ShopTabType.Daily));
        GetButton(Buttons.WeeklyTabBtn).AddButtonEvent(() => ChangeTab(ShopTabType.Weekly));
        GetButton(Buttons.MonthlyRefreshBtn).AddButtonEvent(() => ResetShop(ShopContainerType.AmmoniteMonthly));
        GetButton(Buttons.DWRefreshBtn).AddButtonEvent(() => ResetShop(OpenShop));
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_AmmoniteShop_Popup>();
    }

    public override void Init()
    {
        base.Init();
        _currentTab = ShopTabType.Daily;
        Refresh();
        this.SetListener(GameObserverType.Data.UserShop, Refresh);
        this.SetListener(GameObserverType.Game.DAILY, Refresh);
        this.SetListener(GameObserverType.Game.TIMER, ShowTimes);
    }

    void Refresh()
    {
        // Who is being asked about a thing would get the one that lies there now.
        var stocks = Enum.GetValues<ShopContainerType>().Select(type => Me.UserShop.Of(type).LastUpdateTime).ToList();
        if (!stocks.SequenceEqual(_stocks)) UI.Slot<ShopItemPurchase_Popup>()?.Exit();
        _stocks = stocks;
        GetTextMesh(Texts.PointCountText).Text = $"{Ammonites}";
        Fill(_monthly, ShopContainerType.AmmoniteMonthly);
        ChangeTab(_currentTab);
    }

    void ChangeTab(ShopTabType tab)
    {
        _currentTab = tab;
        Fill(_dw, OpenShop);
        GetButton(Buttons.DailyTabBtn).Get<Image>()!.Sprite = TabSprites[tab == ShopTabType.Daily ? 1 : 0];
        GetButton(Buttons.WeeklyTabBtn).Get<Image>()!.Sprite = TabSprites[tab == ShopTabType.Weekly ? 1 : 0];
        ShowTimes();
    }

    void ShowTimes()
    {
        var time = TimeManager.Instance;
        Show(Texts.MonthlyRefreshTime, time.GetNextMonthRemain());
        Show(Texts.DWRefreshTime, _currentTab == ShopTabType.Daily ? time.GetTomorrowRemain() : time.GetNextWeekRemain());

        void Show(Texts label, long left) => GetTextMesh(label).Say("shop_restockin", TextUtils.GetRemainFormat(TimeSpan.FromTicks(left)));
    }

    void Fill(Shelf shelf, ShopContainerType type)
    {
        var shop = Me.UserShop.Of(type);
        foreach (var card in shelf.Content.Children.ToList()) Pictures.Destroy(card);
        foreach (var (i, entry) in shop.Items.Index()) AddCard(shelf.Content, type, entry, i);

        var (free, paid) = (ShopRepository.ContentRefreshCountWithFree, ShopRepository.ContentRefreshCountWithTicket);
        var isFree = shop.ManualRefresh < free;
        GetTextMesh(shelf.Free).Text = $"{shop.ManualRefresh}/{free}";
        GetTextMesh(shelf.Paid).Text = $"{shop.ManualRefresh - free}/{paid}";
        GetTextMesh(shelf.Free).Object.Active = isFree;
        GetTextMesh(shelf.Paid).Object.Active = GetImage(shelf.Ticket).Object.Active = !isFree;
        GetButton(shelf.Refresh).Object.GetOrAdd<GrayscaleEffect>().SetSaturation(shop.ManualRefresh < ShopRepository.ContentRefreshCount ? 1 : 0);
    }

    void AddCard(SceneObject content, ShopContainerType type, ShopUserData entry, int index)
    {
        if (!DataRepository.Instance.ShopData.AmmoniteItemData.TryGetValue(entry.Id, out var item)) return;
        if (Pictures.Instantiate(nameof(UI_ShopStockItem), content)?.Get<UI_ShopStockItem>() is not { } card) return;
        card.Init(item, Ammonites, entry.Id, entry.PurchaseCount, entry.Discount, count => Buy(type, index, item, count));
        var coin = Pictures.GetItemSprite(Define.ItemType.Ammonite);
        if (type == ShopContainerType.AmmoniteMonthly) card.SetDesign("#FFF9D6", "#FFA200", "#EAAB52", coin);
        else card.SetDesign("#E9FAFF", "#9BC2D5", "#A1C8E7", coin);
    }

    static void Buy(ShopContainerType type, int index, ShopItem item, int count)
    {
        if (Ammonites >= item.GetPrice(Me.UserShop.Of(type).Items[index].Discount)) Api.PurchaseShop(type, index, count).OnResult((ok, _) =>
        {
            if (ok) UI.StartNewsLetterEffect(item.Item);
        });
    }

    // --- A new stock, before its time

    void ResetShop(ShopContainerType type)
    {
        var used = Me.UserShop.Of(type).ManualRefresh;
        if (_isRefreshing || used >= ShopRepository.ContentRefreshCount) return;
        var cost = ShopRepository.GetRefreshCost(type, used);
        if (cost < 1) Send(type);
        else
        {
            var question = UI.ShowPopupUI<RVTicketQ_Popup>();
            question.SetRewardAction(isEnough =>
            {
                if (isEnough) Send(type);
                else UI.ShowTextNotify("noti_text_24");
            }, cost);
            question.SetContentText("shop_refresh");
        }
    }

    /// <summary>The next one may cost tickets, so it waits for the answer to this one.</summary>
    void Send(ShopContainerType type)
    {
        if (_isRefreshing) return;
        _isRefreshing = true;
        Api.ResetShop(type).OnResult((_, _) =>
        {
            _isRefreshing = false;
            // Nobody sends off new things unseen.
            Touches.Answer();
        });
    }
}
