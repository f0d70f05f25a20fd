using Engine;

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
        User.Me.TribeId = "ferns";
        Server.Answer("tribe/get", new { tribe = new TribeData { Id = "ferns", Name = "Ferns", Tag = "FRN" } });
        Server.Answer("user/refresh", new { TribeSeasonResult = new TribeSeasonResult { Rank = 12, Points = 1400, Egg = Define.EggType.ANIMATION_10001 } });
        Clock.Advance(TimeSpan.FromDays(1));
        Assert.True(Comes(() =>
        {
            if (UI.GetCurrentPopup<UI_Popup>() is { } other and not Tribe_RankReward_Popup) other.ClosePopupUI();
            return UI.GetCurrentPopup<Tribe_RankReward_Popup>() is not null;
        }));
        var news = UI.GetCurrentPopup<Tribe_RankReward_Popup>()!;
        Assert.Equal(("12", "1,400"), (TextOf(news, "RankingText"), TextOf(news, "PointText")));
        Assert.Equal([("AnimEggB", "2"), ("Icebox", "30"), ("Pheromone", "200"), ("GoldTicket", "200")],
            Part(news, "Prizes").Children.Where(prize => prize.Active).Select(prize => (prize.Name, prize.GetInChildren<Label>()!.Text)));
    }
}
