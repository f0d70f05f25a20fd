using Engine;
using Zorvik.Tribe.Battle.Shared.Enums;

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

    int Asked() => Server.Asked.Count(request => request.Path == "tribe/sync-userfield");

    /// <summary>One of the player's groups has fallen on the tribe map.</summary>
    static void Deliver(string id, string report) => MessageService.Deliver(
        new RemoteMessage(id, new Dictionary<string, string> { ["type"] = $"{FieldInboxType.Personal_Group_Death}", ["content"] = report }));

    static void Listen()
    {
        Velkard.Initialize(0);
        EventTracker.AfterSceneLoad();
        Begin();
        Assert.True(Comes(() => EventTracker.IsInitialized));
        Loop.Advance(0.1);
    }

    /// <summary>Who keeps the fallen at home is refused whatever is done with them, and has to start the game again.</summary>
    [Theory]
    [InlineData(PushCategoryType.TRIBE, true)]
    [InlineData(PushCategoryType.GROW, false)]
    public void Whoever_wants_no_notices_still_learns_who_fell(PushCategoryType wanted, bool isTold)
    {
        User.Me.PushOption = wanted;
        Listen();
        Deliver("a", "first");
        Assert.True(Comes(() => Asked() == 1));
        Assert.Equal(isTold, SceneObject.Find(nameof(UI_AlertText)) != null);
    }

    [Fact]
    public void A_report_that_comes_twice_counts_once()
    {
        Listen();
        Deliver("a", "first");
        Deliver("a", "first");
        Deliver("b", "first");
        Deliver("c", "second");
        Assert.True(Comes(() => Asked() == 2));
        Loop.Advance(1);
        Assert.Equal(2, Asked());
    }
}
