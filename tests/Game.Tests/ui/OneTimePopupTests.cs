using Engine;
using Server;

namespace Game.Tests;

public class OneTimePopupTests : HomeTest
{
    public override void Dispose()
    {
        UserEvent.Instance.Adventure = null;
        base.Dispose();
    }

    [Fact]
    public void Every_offer_ends_with_a_product_that_the_store_has() =>
        Assert.All(Assets.All<EventPromotionData>(), offer => Assert.Contains(offer.LastIapKey, DataRepository.Instance.IAPData.IAP));

    /// <summary>Shown on the first three days, then not until a fortnight after the first.</summary>
    [Fact]
    public void An_event_is_promoted_on_the_first_days_of_each_fortnight()
    {
        const string popup = "Adventure_Promotion_Popup";
        Device.TimeZone = TimeZoneInfo.Utc;
        User.Me.UnitCounter = 70;
        // The device's clock may be wrong by weeks.
        TimeManager.Instance.SetTime(Clock.GetUtcNow().AddDays(-40));
        var start = TimeManager.CurrentTime;
        DataRepository.Instance.EventScheduleData = new()
        {
            EventSchedules = [new Event { Id = 9, Type = EventType.Adventure, Theme = 1, StartDate = start.AddDays(-1), EndDate = start.AddDays(30) }],
        };
        UserEvent.Instance.Adventure = new AdventureUser { EventId = 9 };
        // The home may have offered something already.
        var known = Managers.Global.LocalData;
        (known.EventPromotionShow[EventType.Adventure], known.EventPromotionStart[EventType.Adventure]) = (Define.LocalDataNull, DateTimeOffset.MinValue);

        var shown = new List<int>();
        for (var day = 0; day < 18; day++)
        {
            Managers.Global.Session.Clear();
            UI.OneTime.ShowEventPromo(EventType.Adventure);
            if (Managers.Global.Session.ReadData<bool>(popup)) shown.Add(day);
            Clock.Advance(TimeSpan.FromDays(1));
        }
        Assert.Equal([0, 1, 2, 14, 15, 16], shown);
    }

    /// <summary>The game was open when the season ended.</summary>
    [Fact]
    public void What_a_season_has_brought_is_shown_when_the_day_begins()
    {
        Clock.Set("2026-12-31T12:00:00Z");
        User.Me.TribeId = "ferns";
        Server.KeepPlayer();
        Server.Desk.Add("", new TribeLife { Until = DateTimeOffset.MaxValue.AddYears(-1) });
        foreach (var (id, points) in new[] { ("ferns", 1400), ("moss", 2000) })
        {
            var tribe = new Tribe { Data = new() { Id = id, Name = id, Tag = id[..3], Members = [] } };
            tribe.AddPoints(points, TimeManager.CurrentTime);
            Server.Desk.Add(id, tribe);
        }
        Server.Desk.Find<Tribe>("ferns")!.Members[User.Me.Id] = new() { UserId = User.Me.Id, AttendanceDate = TimeManager.CurrentTime };
        Server.Notes.Season = TribeSeasons.At(TimeManager.CurrentTime);

        Clock.Advance(TimeSpan.FromDays(1));
        Assert.True(Comes(() =>
        {
            if (UI.GetCurrentPopup<UI_Popup>() is { } other and not Tribe_RankReward_Popup) other.ClosePopupUI();
            return UI.GetCurrentPopup<Tribe_RankReward_Popup>() is not null;
        }));
        var news = UI.GetCurrentPopup<Tribe_RankReward_Popup>()!;
        Assert.Equal(("2", "1,400"), (TextOf(news, "RankingText"), TextOf(news, "PointText")));
        Assert.Equal([("GradeEggSelection", "1"), ("Icebox", "5"), ("Pheromone", "40"), ("GoldTicket", "40")],
            Part(news, "Prizes").Children.Where(prize => prize.Active).Select(prize => (prize.Name, prize.GetInChildren<Label>()!.Text)));
        Assert.Equal([1, 5, 40, 40], User.Me.OtherRewardDatas.TakeLast(4).Select(mail => mail.RewardValue));
    }

    [Fact]
    public void What_is_told_is_not_lost_on_the_way_to_the_tribes_or_by_a_tap_that_meant_something_else()
    {
        UI.CloseAllPopupUI();
        Game.Tribe.IsConnecting = true;
        UI.ShowStackablePopup<Tribe_RankReward_Popup>();
        Loop.Advance(1);
        Assert.False(UI.IsShowPopup<Tribe_RankReward_Popup>());
        Game.Tribe.IsConnecting = false;
        Assert.True(Comes(() => UI.IsShowPopup<Tribe_RankReward_Popup>()));

        // It comes up just as the player taps something else.
        foreach (var isOpen in new[] { true, false })
        {
            Loop.Advance(0.4);
            Finger.Tap(new Vector2(40, 40));
            Loop.Advance(0.5);
            Assert.Equal(isOpen, UI.IsShowPopup<Tribe_RankReward_Popup>());
        }
    }

    /// <summary>With the next map comes a larger incubator, in front of the old one.</summary>
    [Fact]
    public void Nobody_buys_what_comes_up_by_itself_by_a_tap_that_meant_something_else()
    {
        Server.KeepPlayer();
        User.Me.IncubatorLevel = 1;
        foreach (var type in Enum.GetValues<Define.ItemType>()) User.Me.Inventory[type] = 100_000;
        UI.CloseAllPopupUI();
        Assets.Instantiate("Game");
        Game.Game.NextMap();
        Assert.True(Comes(() => UI.IsShowPopup<IncubatorUpgrade_Popup>()));
        Loop.Advance(0.3);
        foreach (var isMeant in new[] { false, true })
        {
            Finger.Tap(Part(UI.GetCurrentPopup<IncubatorUpgrade_Popup>()!, "UpgradeBtn"));
            Loop.Advance(0.5);
            Assert.Equal(isMeant, Server.Asked.Exists(asked => asked.Path == "user/incubator-upgrade"));
        }
    }

    /// <summary>The last day of a clash.</summary>
    [Fact]
    public void What_an_event_has_brought_is_shown_to_whoever_plays_as_it_ends()
    {
        Clock.Set("2027-01-10T12:00:00Z");
        Server.KeepPlayer();
        Server.Notes.Events.TribalClash = new()
        {
            EventId = DataRepository.Event.GetEventInOngoing(EventType.TribalClash)!.Id, Ranking = new() { Score = 100 },
        };
        Clock.Advance(TimeSpan.FromDays(1));
        Assert.True(Comes(() =>
        {
            if (UI.GetCurrentPopup<UI_Popup>() is { } other and not Event_Ranking_Claim_Popup) other.ClosePopupUI();
            return UI.GetCurrentPopup<Event_Ranking_Claim_Popup>() is not null;
        }));
    }
}
