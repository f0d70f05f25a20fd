using Engine;

namespace Game.Tests;

public class CustomEventManagerTests : HomeTest
{
    [Fact]
    public void A_new_day_brings_dots_back_and_takes_off_what_was_lent()
    {
        Clock.Set("2026-12-31T12:00:00Z");
        var (data, events) = (Managers.Global.LocalData, Managers.Global.Event);
        events.DayCheck();
        data.IsShowRVReddot = 1;
        User.Me.HomeSkin = new() { Slots = { [HomeSkinType.nest] = 86 }, HomeSkins = { new(86, DateTimeOffset.Parse("2026-12-31T20:00:00Z")) } };
        Clock.Set("2026-12-31T23:59:59Z");
        events.DayCheck();
        Assert.Equal(1, data.IsShowRVReddot);

        Clock.Set("2027-01-01T00:00:00Z");
        events.DayCheck();
        Loop.Advance(0.2);
        Assert.Equal(0, data.IsShowRVReddot);
        var (_, body) = Assert.Single(Server.Asked, asked => asked.Path == "user/home-skin-change");
        Assert.Equal(("6", "0"), ($"{body["type"]}", $"{body["id"]}"));
    }
}
