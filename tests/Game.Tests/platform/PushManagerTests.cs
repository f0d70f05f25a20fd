using Engine;

namespace Game.Tests;

public class PushManagerTests : HomeTest
{
    static void Begin()
    {
        Game.Push.Init();
        Assert.True(Comes(() => Game.Push.IsGranted));
        GameObserver.Call(GameObserverType.Data.ON_UPDATE);
    }

    /// <summary>Seconds until the notice with this title, if there is one.</summary>
    static int? Due(string title) => Device.Notifications.Scheduled.Values
        .Where(notice => notice.Title == title).Select(notice => (int?)(notice.At - Device.UtcNow).TotalSeconds).SingleOrDefault();

    /// <summary>What is ready sooner calls half an hour later.</summary>
    [Theory]
    [InlineData(100, 1902, 1900)]
    [InlineData(1799, 3601, 3599)]
    [InlineData(1800, 1802, 1800)]
    public void Nests_and_eggs_call_after_a_real_wait(int seconds, int nest, int incubator)
    {
        User.Me.NestDatas = [new NestData
        {
            Slot1UnitId = 1, Slot2UnitId = 2, EggStatus = new() { CreatedTime = TimeManager.CurrentTime.AddSeconds(seconds) },
        }];
        User.Me.GetUnit(1)!.CanActionTime = TimeManager.CurrentTime;
        User.Me.GetUnit(2)!.CanActionTime = TimeManager.CurrentTime.AddSeconds(seconds);
        var egg = new EggStatus();
        egg.StartIncubateTime = TimeManager.CurrentTime.AddSeconds(seconds - egg.GetNeedTime());
        User.Me.EggDatas = [egg];
        // The nests at home would miss their records.
        foreach (var home in Game.Breed.Object.GetAllInChildren<Nest>()) home.StopAllRoutines();
        Begin();
        Assert.Equal((nest, incubator), (Due(Words("push_title_nest")), Due(Words("push_title_incubator"))));
    }

    [Theory]
    [InlineData("2026-12-24T08:00:00Z", "Contest, round 4")]
    [InlineData("2026-12-25T08:00:00Z", "Contest, round 5, the final")]
    [InlineData("2026-12-26T08:00:00Z", "The contest winners are here")]
    public void The_contest_calls_at_nine_in_the_morning(string now, string title)
    {
        Device.TimeZone = TimeZoneInfo.Utc;
        Clock.Set(now);
        Begin();
        Assert.Equal(25 * 3600, Due(title));
    }

    [Fact]
    public void A_report_that_comes_twice_counts_once()
    {
        int Asked() => Server.Asked.Count(request => request.Path == "tribe/sync-userfield");
        void Deliver(string id, string report) =>
            MessageService.Deliver(new RemoteMessage(id, new Dictionary<string, string> { ["type"] = "1000", ["content"] = report }));

        Velkard.Initialize(0);
        EventTracker.AfterSceneLoad();
        Begin();
        Assert.True(Comes(() => EventTracker.IsInitialized));
        Loop.Advance(0.1);
        Deliver("a", "first");
        Deliver("a", "first");
        Deliver("b", "first");
        Deliver("c", "second");
        Assert.True(Comes(() => Asked() == 2));
        Loop.Advance(1);
        Assert.Equal(2, Asked());
    }
}
