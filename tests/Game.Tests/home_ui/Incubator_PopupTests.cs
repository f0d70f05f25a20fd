using Engine;

namespace Game.Tests;

public class Incubator_PopupTests : HomeTest
{
    static Incubator_Popup Show() => Open<Incubator_Popup>();

    static int Places(Incubator_Popup card) => card.Object.GetAllInChildren<UI_IncubatorTimer>(inactive: true).Count;

    [Theory]
    [InlineData(3)]
    [InlineData(5)]  // the last level has nothing locked
    public void It_grows_while_it_is_open(int level)
    {
        var card = Show();
        var content = card.Object.GetInChildren<ScrollView>()!.Content;
        User.Me.IncubatorLevel = level;
        GameObserver.Call(GameObserverType.Data.IncubatorLevel);
        Loop.Advance(0.1);

        var places = DataRepository.Instance.ConstantsData.IncubatorMaxEggCount[level];
        Assert.Equal(places, Places(card));
        Assert.Equal(places + (level < 5 ? 3 : 0), content.ChildCount);
        Assert.Equal($"5/{places}", TextOf(card, "EggCountText"));
    }

    [Fact]
    public void Warmth_runs_out()
    {
        var until = TimeManager.CurrentTime.AddSeconds(3);
        Server.Answer("user/fever", new { Fever = new FeverTime { UntilIncubator = until } });
        var card = Show();
        Tap(card, "FeverBtn");
        Tap(UI.GetCurrentPopup<RVTicketQ_Popup>()!, "TicketBtn");
        Assert.True(Part(card, "FeverTimerText").IsActive);

        Advance(4);
        Assert.False(Part(card, "FeverTimerText").IsActive);
        Assert.True(Part(card, "GoldTicketIcon").IsActive);
    }

    /// <summary>Whoever comes back to the game would wait for its reward for ever.</summary>
    [Fact]
    public void Warmth_that_came_too_late_is_no_longer_waited_for()
    {
        Server.Answer("user/fever", new { GaveNothing = true });
        var card = Show();
        Tap(card, "FeverBtn");
        Game.Game.IsWaitingReward = true;
        Tap(UI.GetCurrentPopup<RVTicketQ_Popup>()!, "TicketBtn");
        Assert.False(Game.Game.IsWaitingReward);
    }
}
