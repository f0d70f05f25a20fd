using Engine;

namespace Game.Tests;

public class UserEventClientTests : LoopTest
{
    readonly UserEvent _events = UserEvent.Instance;
    readonly Listener _listener;

    public UserEventClientTests()
    {
        _listener = new SceneObject("Listener").Add<Listener>();
        var start = TimeManager.Instance.GetToday();
        Event Create(EventType type) =>
            new() { Id = (int)type, Type = type, StartDate = start.AddDays(-1), EndDate = start.AddDays(7), ValidDate = start.AddDays(7) };
        DataRepository.Use(new() { EventScheduleData = new() { EventSchedules = [Create(EventType.MBR), Create(EventType.BoardReward)] } });
        UserEvent.Reset();
        (_events.MbrEvent, _events.BoardReward, _events.Adventure) = (null, null, null);
    }

    sealed class Listener : Component
    {
        public int Heard { get; private set; }

        protected internal override void OnCreate() => this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, () => Heard++);
    }

    [Fact]
    public void A_reply_replaces_the_records_that_it_names()
    {
        _events.Apply("""{ "userEvent": { "MbrEvent": { "BubbleTicket": 3, "ShopPoint": 9 }, "UserName": "Rex" } }""");
        _events.Apply("""{ "userEvent": { "mbrEvent": { "ShopPoint": 1, "Ranking": {} }, "UserName": null }, "eventReward": { "MBR": [{ "Type": 1, "Amount": 4 }], "Adventure": [] } }""");
        _events.Apply("""{ "userEvent": null, "Food": 5 }""");
        _events.Apply("null");

        Assert.Equal((0, 1, "Rex"), (_events.MbrEvent!.BubbleTicket, _events.MbrEvent.ShopPoint, _events.UserName));
        Assert.Equal(4, Assert.Single(_events.MbrEvent.Ranking.Rewards!).Amount);
        Assert.Equal(2, _listener.Heard);
        Assert.Same(_events.MbrEvent, _events.GetShopModule((int)EventType.MBR));
        Assert.Null(_events.GetRollingIAPModule((int)EventType.MBR));
    }

    [Fact]
    public void Records_are_asked_for_when_missing_or_old()
    {
        Assert.True(UserEvent.IsFetchNeeded(ignoreTime: true));
        _events.Apply("""{ "userEvent": { "MbrEvent": {} } }""");
        Assert.True(UserEvent.IsFetchNeeded(ignoreTime: true));
        _events.Apply("""{ "userEvent": { "BoardReward": {} } }""");
        Assert.False(UserEvent.IsFetchNeeded(ignoreTime: false));

        UserEvent.FetchTimes[EventType.MBR] = TimeManager.CurrentTime.AddMinutes(-10);
        Assert.True(UserEvent.IsFetchNeeded(ignoreTime: false));
        Assert.False(UserEvent.IsFetchNeeded(ignoreTime: true));
        UserEvent.Reset();
        Assert.True(UserEvent.IsFetchNeeded(ignoreTime: true));
    }
}
