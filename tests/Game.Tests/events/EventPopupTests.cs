using Engine;

namespace Game.Tests;

/// <summary>What is on, and the smaller events, with the game's own server behind them.</summary>
public class EventPopupTests : HomeTest
{
    const string HunterWeek = "2026-12-29T12:00:00Z", ResourceWeek = "2026-12-23T12:00:00Z";

    public EventPopupTests()
    {
        UserEvent.Reset();
        Server.KeepPlayer();
    }

    int Count(string path) => Server.Asked.Count(ask => ask.Path == path);

    T Visit<T>(string day) where T : EventPopup
    {
        Clock.Set(day);
        var popup = Open<T>();
        Assert.True(Comes(() => popup.GetPanel<UI_Page>() != null));
        Loop.Advance(0.3);
        return popup;
    }

    [Fact]
    public void The_calendar_shows_what_is_on_whatever_the_day()
    {
        for (var day = 0; day < 400; day++)
        {
            Clock.Advance(TimeSpan.FromDays(1));
            var popup = UI.ShowPopupUI<Event_Schedule_Popup>();
            popup.ShowPage(Event_Schedule_Popup.PageType.Schedule);
            var running = DataRepository.Event.GetEventsInOngoing().Where(named => EventDoors.Has(named.Type));
            var rows = popup.Object.GetInChildren<RecyclingList>()!.LiveRows.Count();
            Assert.InRange(rows, Math.Max(1, running.Count()), 7);
            popup.ClosePopupUI();
            Loop.Step(1 / 60d);
        }
    }

    [Fact]
    public void A_banner_that_turns_by_itself_stays_under_the_finger()
    {
        var calendar = Open<Event_Schedule_Popup>();
        var seen = TextOf(calendar, "MainNameText");
        while (!Part(calendar, "MainSwipeImage").Active) Loop.Advance(0.1);
        Finger.Press(Part(calendar, "MainDetailBtn"));
        Loop.Advance(1);
        Assert.Equal((seen, false), (TextOf(calendar, "MainNameText"), Part(calendar, "MainSwipeImage").Active));
        Finger.Release();
        Assert.NotSame(calendar, UI.GetCurrentPopup<UI_Popup>());
    }

    /// <summary>Whatever is on or still pays out has its screen and a record of its own; of all else it is said that it is over.</summary>
    [Fact]
    public void Every_event_of_four_weeks_opens_and_ends_in_its_time()
    {
        var seen = new HashSet<EventType>();
        for (var day = 0; day < 28; day++)
        {
            Clock.Advance(TimeSpan.FromDays(1));
            foreach (var type in Enum.GetValues<EventType>().Where(EventDoors.Has))
            {
                Event_Schedule_Popup.ShowEventPopup(type);
                if (DataRepository.Event.GetEventInValid(type) is not { } running) Assert.Equal(Words("event_period_expired"), Toast);
                else Assert.True(Comes(() => IsOpen(running)), $"{type} on day {day}");
                if (DataRepository.Event.IsOngoing(type)) seen.Add(type);
                UI.CloseAllPopupUI();
                Loop.Step(1 / 60d);
            }
        }
        Assert.Equal(Enum.GetValues<EventType>().Where(EventDoors.Has), seen.Order());

        static bool IsOpen(Event running) =>
            UI.IsShowPopup() && !NetworkManager.IsWaitingForResponse && UserEvent.Instance.GetUserEvent(running.Type)?.EventId == running.Id;
    }

    /// <summary>What a new kind of event needs beside its screen, and nobody would miss before a player does.</summary>
    [Fact]
    public void Every_event_brings_its_pictures_and_says_what_it_counts()
    {
        var brought = new HashSet<string>();
        for (var day = 0; day < 28; day++)
        {
            Clock.Advance(TimeSpan.FromDays(1));
            brought.UnionWith(Managers.Global.Addressable.GetRequireLabels());
        }
        foreach (var type in Enum.GetValues<EventType>().Where(EventDoors.Has))
        {
            Assert.True(brought.Contains($"{type}"), $"AddressableManager brings no pictures for {type}");
            Assert.True(Managers.Global.Text.GetEventScoreTitle(type) != "", $"TextManager.GetEventScoreTitle has no heading for {type}");
            var looks = Assets.All<EventScheduleData>().Where(look => look.EventType == type).ToList();
            Assert.True(looks.Count > 0, $"event-schedules.json has no look for {type}");
            foreach (var look in looks)
            {
                Sprite?[] pictures = [look.MainSprite, look.BannerSprite, look.InfoSprite, look.MainIcon, look.SubIcon, look.BalloonIcon];
                Assert.True(!pictures.Contains(null), $"a picture in the look of {type} {look.EventTheme} is missing");
                foreach (var key in look.Infos.Select(info => info.TextKey).Concat([look.NameKey, look.NameSubKey, look.DescKey]))
                    Assert.True(Managers.Global.Text.HasText(key), $"en.csv has no {key}");
            }
            var medal = Managers.Global.Resource.GetMedalData((int)type);
            foreach (var tier in Enum.GetValues<MedalTier>()) Assert.True(medal?.GetIcon((int)tier) != null, $"medals.json has no {tier} medal for {type}");
            foreach (var key in new[] { medal!.NameKey, medal.DescKey }) Assert.True(Managers.Global.Text.HasText(key), $"en.csv has no {key}");
        }
    }

    [Fact]
    public void Event_coins_buy_once_however_often_one_taps()
    {
        var popup = Visit<BestHunter_Main_Popup>(HunterWeek);
        Server.Notes.Events.BestHunter!.ShopPoint = 100;
        UserEvent.Instance.BestHunter!.ShopPoint = 100;
        var shelf = popup.ShowPanel<BestHunter_CoinShop>();
        Loop.Advance(0.3);
        var goods = DataRepository.Event.GetEventInValid(EventType.BestHunter)!.MetaData.ShopData.ShopItems.Values.ToList();
        var place = goods.FindIndex(item => item.Item.Type == Define.ItemType.GoldTicket);
        shelf.Object.GetAllInChildren<UI_ShopStockItem>()[place].Get<Button>()!.Click();
        Loop.Advance(0.3);
        var order = Part(UI.GetCurrentPopup<ShopItemPurchase_Popup>()!, "BuyBtn").Get<Button>()!;
        order.Click();
        order.Click();
        Assert.True(Comes(() => UserEvent.Instance.BestHunter!.ShopPoint < 100));
        Assert.Equal((1, 100 - goods[place].Price), (Count("event/shop"), UserEvent.Instance.BestHunter!.ShopPoint));
        Loop.Advance(0.1);
        Assert.Equal($"{100 - goods[place].Price}", TextOf(shelf, "CoinCountText"));
    }

    [Fact]
    public void An_event_that_begins_while_somebody_plays_has_its_button()
    {
        User.Me.UnitCounter = 70;
        var home = Game.UI.GetSceneUI<UI_GameScene_Home>();
        foreach (var (day, type) in new[] { ("2027-01-08T12:00:00Z", EventType.MBR), ("2027-01-14T12:00:00Z", EventType.PostApocalypse) })
        {
            Clock.Set(day);
            GameObserver.Call(GameObserverType.Game.DAILY);
            var look = Managers.Global.Resource.GetEventSchedule(DataRepository.Event.GetEventInOngoing(type))!;
            Assert.Equal((true, look.MainIcon), (Part(home, "EventMainBtn1").Active, Part(home, "EventMainBtn1").Get<Image>()!.Sprite));
        }
    }

    /// <summary>Whatever was opened from it goes with it, and the game goes on.</summary>
    [Theory]
    [InlineData(EventType.BestHunter, HunterWeek, "RankBtn")]
    [InlineData(EventType.BestHunter, HunterWeek, "FeverBtn")]
    [InlineData(EventType.ResourceWeek, ResourceWeek, "ResourceBoostBtn")]
    [InlineData(EventType.TribalClash, "2027-01-08T12:00:00Z", "TribeRankingBtn")]
    [InlineData(EventType.Adventure, "2026-12-23T12:00:00Z", "ShopBtn")]
    public void The_screen_of_an_event_ends_with_it(EventType type, string day, string door)
    {
        Clock.Set(day);
        Event_Schedule_Popup.ShowEventPopup(type);
        var screen = UI.GetCurrentPopup<EventScreen>()!;
        Assert.True(Comes(() => screen.Object.FindChild(door) != null && !NetworkManager.IsWaitingForResponse));
        Loop.Advance(0.5);
        Tap(screen, door);
        Assert.NotSame(screen, UI.GetCurrentPopup<UI_Popup>());
        Clock.Set($"{DataRepository.Event.GetEventInValid(type)!.ValidDate:O}");
        Advance(2);
        Assert.Equal(Words("event_period_expired"), Toast);
        UI.GetCurrentPopup<TextNoti_Popup>()!.Exit();
        Loop.Advance(0.5);
        Assert.False(UI.IsShowPopup());
        Tap(Game.UI.GetSceneUI<UI_GameScene_Home>(), "EventScheduleBtn");
        Assert.True(UI.IsShowPopup<Event_Schedule_Popup>());
    }

    [Theory]
    [InlineData("2027-01-01T23:49:59Z", true)]
    [InlineData("2027-01-01T23:50:01Z", false)]
    [InlineData("2027-01-02T00:00:01Z", true)]
    public void Nobody_sees_a_ranking_while_it_is_counted(string time, bool isOpen)
    {
        Clock.Set(HunterWeek);
        Clock.Set($"{DataRepository.Event.GetEventInValid(EventType.BestHunter)!.EndDate + (DateTimeOffset.Parse(time) - DateTimeOffset.Parse("2027-01-02T00:00:00Z")):O}");
        EventUtils.ShowRanking(EventType.BestHunter);
        Assert.Equal(isOpen, UI.IsShowPopup<Event_Ranking_Popup>());
    }

    [Fact]
    public void Resources_are_exchanged_once()
    {
        foreach (var type in Hunting.Resources) User.Me.Inventory[type] = 100;
        Server.KeepPlayer();
        var popup = Visit<ResourceWeek_Main_Popup>(ResourceWeek);
        Tap(popup, "ShopBtn");
        var page = popup.GetPanel<ResourceWeek_Shop>()!;
        // Metal for thatch: five of it a step.
        page.Object.GetAllInChildren<ResourceWeekExchangeBtn>().First(choice => choice.ItemType == Define.ItemType.Metal).Get<Button>()!.Click();
        Loop.Step(0.1);
        page.Object.GetAllInChildren<Slider>()[0].Value = 4;
        Assert.Equal("4", TextOf(page, "ClaimableItemCount"));
        var trade = Part(page, "ClaimBtn").Get<Button>()!;
        trade.Click();
        trade.Click();
        Assert.True(Comes(() => User.Me.GetItem(Define.ItemType.Metal) == 104));
        Loop.Advance(0.1);
        Assert.Equal((1, 80, "0"), (Count("event/resource-exchange"), User.Me.GetItem(Define.ItemType.Thatch), TextOf(page, "ClaimableItemCount")));

        // After the end the door is closed, but the screen stays as long as it pays out.
        Clock.Set("2026-12-28T00:00:05Z");
        trade.Click();
        Assert.Equal(1, Count("event/resource-exchange"));
    }

    [Theory]
    [InlineData("2026-12-21T12:00:00Z")]
    [InlineData("2026-12-27T12:00:00Z")]
    public void The_week_opens_at_today(string day)
    {
        var popup = Visit<ResourceWeek_Main_Popup>(day);
        var view = popup.Object.GetInChildren<ScrollView>()!.Object;
        var today = popup.Object.GetAllInChildren<ResourceWeekExchangeBox>()[((int)TimeManager.CurrentTime.DayOfWeek + 6) % 7].Object;
        foreach (var corner in new[] { today.Rect!.Min, today.Rect.Max })
            Assert.InRange(view.ToLocal(today.ToWorld(new(corner, 0))).X, view.Rect!.Min.X - 1, view.Rect.Max.X + 1);
    }

    /// <summary>A prize is shown once, however often the game looks.</summary>
    [Fact]
    public void A_won_place_is_shown_once()
    {
        Visit<BestHunter_Main_Popup>(HunterWeek);
        UI.CloseAllPopupUI();
        UserEvent.Instance.BestHunter!.Ranking.Rewards = [new Item(Define.ItemType.GoldTicket, 30), new Item(Define.ItemType.GoldTicket, 0)];
        for (var i = 0; i < 2; i++)
        {
            Managers.Instance.StartRoutine(EventUtils.CheckRankingReward(EventType.BestHunter));
            Comes(() => UI.IsShowPopup<Event_Ranking_Claim_Popup>() || i > 0);
        }
        var won = UI.GetCurrentPopup<Event_Ranking_Claim_Popup>()!;
        Assert.Equal("31", TextOf(won, "RewardContent"));
        Loop.Advance(0.7);
        Tap(won, "ClaimBtn");
        Loop.Advance(1);
        Assert.False(UI.IsShowPopup());
    }
}
