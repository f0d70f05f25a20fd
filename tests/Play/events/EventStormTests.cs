using Server;

namespace Play;

/// <summary>Whoever takes something twice, over a line that breaks or from a server that dies, has it once.</summary>
public class EventStormTests : TroubledTest
{
    const string Boost = "zorvik_event_besthunter_food_fever";

    static UIManager Screens => Managers.Game!.UI;

    static int Mails => User.Me.OtherRewardDatas.Count;

    static int Crates => User.Me.DailyCount.SupplyProgress;

    void Begin()
    {
        ConsentFlow.SaveVersion();
        SignUp("Storm");
        Listen();
    }

    void Listen() => Until(() => !NetworkManager.IsWaitingForResponse, "had peace", seconds: 200);

    async Task Die()
    {
        var now = await Server.Time();
        Server.Kill();
        Loop.Advance(0.5);
        await Server.Start(now.ToString("O"));
    }

    /// <summary>Opens something from the top screen, and lets it grow.</summary>
    void Open(Action open)
    {
        MainThread.Post(open);
        Loop.Advance(1);
        Listen();
        Loop.Advance(0.5);
    }

    static Button Find<T>(string name) where T : UI_Popup => Screens.GetCurrentPopup<T>()!.Object.Part<Button>(name);

    /// <summary>Two taps on the button, with something in their way.</summary>
    async Task Press(Button button, Func<Task> trouble, Func<bool> isDone)
    {
        MainThread.Post(() =>
        {
            button.Click();
            button.Click();
        });
        Loop.Advance(0.1);
        await trouble();
        Until(() => isDone() && !NetworkManager.IsWaitingForResponse, "had it", seconds: 200);
        Loop.Advance(2);
    }

    [Fact]
    public async Task Each_crate_is_opened_once()
    {
        Begin();
        Open(() => Screens.ShowPopupUI<DailySupply_Popup>());
        Func<Task>[] troubles = [() => Task.CompletedTask, () => Task.CompletedTask, Die];
        foreach (var (i, trouble) in troubles.Index())
        {
            if (i == 1) Cut("user/supply-claim", times: 1);
            await Server.Wait(DataRepository.Instance.SupplyData.SupplyRewards[Crates].GetSec() + 2);
            TimeManager.Instance.SetTime(await Server.Time());
            Loop.Advance(0.1);
            var (crates, mails) = (Crates, Mails);
            await Press(Find<DailySupply_Popup>("ClaimBtn"), trouble, () => Crates > crates);
            Assert.Equal((crates + 1, mails + 1), (Crates, Mails));
        }
    }

    [Fact]
    public async Task Coins_and_passes_of_hunters_bring_everything_once()
    {
        Begin();
        // The record begins with the event.
        await Change(_ => { }, await NoonOf(EventType.BestHunter));
        await Change(player =>
        {
            var hunter = player.Notes.Events.BestHunter!;
            (hunter.ShopPoint, hunter.Milestone.LevelPass!.Level) = (1000, 2);
        });
        Listen();
        Open(Screens.CloseAllPopupUI);
        Open(() => Event_Schedule_Popup.ShowEventPopup(EventType.BestHunter));
        var hunter = Screens.GetCurrentPopup<BestHunter_Main_Popup>()!;
        Open(() => hunter.ShowPanel<BestHunter_CoinShop>());
        var goods = DataRepository.Event.GetEventInValid(EventType.BestHunter)!.MetaData.ShopData.ShopItems.Values.ToList();
        var place = goods.FindIndex(item => item.Item.Type == Define.ItemType.GoldTicket);
        Func<Task>[] troubles = [() => Task.CompletedTask, Die];
        foreach (var trouble in troubles)
        {
            Cut("event/shop", times: 1);
            var (coins, mails) = (UserEvent.Instance.BestHunter!.ShopPoint, Mails);
            Open(() => hunter.Object.GetAllInChildren<UI_ShopStockItem>()[place].Get<Button>()!.Click());
            await Press(Find<ShopItemPurchase_Popup>("BuyBtn"), trouble, () => UserEvent.Instance.BestHunter!.ShopPoint < coins);
            Assert.Equal((coins - goods[place].Price, mails + 1), (UserEvent.Instance.BestHunter!.ShopPoint, Mails));
        }

        Cut("event/pass-claim-all", times: 1);
        var before = Mails;
        var waiting = LevelPasses.Waiting(UserEvent.Instance.BestHunter!.Milestone.LevelPass!,
            DataRepository.Event.GetEventInValid(EventType.BestHunter)!.MetaData.MilestoneData.LevelPassData!);
        Open(() => EventUtils.ShowClaimAllPass(EventType.BestHunter));
        await Press(Find<ClaimAll_Popup>("ClaimBtn"), Die, () => UserEvent.Instance.BestHunter!.Milestone.LevelPass!.ClaimTier1 == 2);
        Assert.Equal((before + waiting.Count(Goods.IsCountable), false), (Mails, Screens.IsShowPopup<ClaimAll_Popup>()));
    }

    [Fact]
    public async Task Resources_are_traded_once()
    {
        Begin();
        await Change(player =>
        {
            foreach (var type in Hunting.Resources) player.Player.Inventory[type] = 100;
        }, await NoonOf(EventType.ResourceWeek));
        Listen();
        Open(Screens.CloseAllPopupUI);
        Open(() => Event_Schedule_Popup.ShowEventPopup(EventType.ResourceWeek));
        Open(() => Screens.GetCurrentPopup<ResourceWeek_Main_Popup>()!.ShowPanel<ResourceWeek_Shop>());
        Cut("event/resource-exchange", times: 1);
        var (give, get) = (Hunting.Resources[1], Hunting.Resources[0]);
        Open(() => Screens.GetCurrentPopup<ResourceWeek_Main_Popup>()!.Object.GetAllInChildren<Slider>()[0].Value = 10);
        await Press(Find<ResourceWeek_Main_Popup>("ClaimBtn"), Die, () => User.Me.GetItem(give) < 100);
        Assert.Equal((90, 110), (User.Me.GetItem(give), User.Me.GetItem(get)));
    }

    /// <summary>The server's day begins first, and the game still shows yesterday's crate and quests.</summary>
    [Fact]
    public async Task At_midnight_what_is_gone_is_told_and_the_new_day_shows()
    {
        Begin();
        await Server.Wait(DataRepository.Instance.SupplyData.SupplyRewards[0].GetSec() + 2);
        TimeManager.Instance.SetTime(await Server.Time());
        Open(() => Screens.ShowPopupUI<DailySupply_Popup>());
        var midnight = TimeManager.Instance.GetToday().AddDays(1);
        await Server.Wait((int)(midnight - await Server.Time()).TotalSeconds + 1);
        Tap("ClaimBtn");
        Until(() => Screens.GetCurrentPopup<TextNoti_Popup>() is not null, "heard that it is gone");
        Assert.Equal((0, 0, midnight), (Crates, Mails, User.Me.DailyCount.SupplyClaimedTime));
        Until(() => User.Me.Attendance.NewUser!.AccumulatedDays == 2, "saw the new day");
    }

    /// <summary>The event ends while the page of the store is open. Nothing is lost, and the game goes on.</summary>
    [Fact]
    public async Task What_is_paid_after_the_end_comes_with_the_next_round()
    {
        const EventType Hunters = EventType.BestHunter;
        Begin();
        await Change(player => player.Player.UnitCounter = 84, await NoonOf(Hunters));
        Open(Screens.CloseAllPopupUI);
        Open(() => Event_Schedule_Popup.ShowEventPopup(Hunters));
        var end = DataRepository.Event.GetEventInValid(Hunters)!.ValidDate;
        Until(() => IAPManager.GetProduct(Boost) != null, "found the store open");
        Open(() => Managers.PurchaseProduct(Boost));
        See("BuyBtn");
        await Server.Wait((int)(end - await Server.Time()).TotalSeconds + 5);
        TimeManager.Instance.SetTime(await Server.Time());
        Tap("BuyBtn");
        Until(() => Shown("BuyBtn") == null && !Screens.IsShowPopup<BestHunter_Main_Popup>(), "saw the event end");
        // The new day has something to say too.
        while (Screens.IsShowPopup()) Open(Screens.CloseAllPopupUI);
        Tap("EventScheduleBtn");
        See(nameof(Event_Schedule_Popup));
        Assert.False(User.Me.Fever.IsEventFever(Hunters, Define.FeverType.EventFood));

        await Change(_ => { }, await NoonOf(Hunters));
        Until(() => User.Me.Fever.IsEventFever(Hunters, Define.FeverType.EventFood), "had what was paid");
    }

    async Task<string> NoonOf(EventType type) => $"{await Noon(() => DataRepository.Event.IsOngoing(type)):O}";
}
