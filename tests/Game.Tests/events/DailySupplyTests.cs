using Engine;

namespace Game.Tests;

public class DailySupplyTests : HomeTest
{
    static int Progress => User.Me.DailyCount.SupplyProgress;

    public DailySupplyTests()
    {
        (User.Me.DailyCount.SupplyProgress, User.Me.DailyCount.SupplyClaimedTime) = (0, TimeManager.CurrentTime);
        Server.KeepPlayer();
    }

    static string Card(DailySupply_Popup popup, int index, string part) => Part(popup, "Content").Child(index)!.Part(part).Active ? part : "";

    [Fact]
    public void All_crates_of_a_day_come_one_after_the_other()
    {
        var popup = Open<DailySupply_Popup>();
        var steps = DataRepository.Instance.SupplyData.SupplyRewards;
        var claim = Part(popup, "ClaimBtn").Get<Button>()!;
        for (var step = 0; step < steps.Count; step++)
        {
            Clock.Advance(TimeSpan.FromSeconds(steps[step].GetSec()));
            claim.Click();
            Loop.Advance(0.1);
            Assert.Equal(step, Server.Asked.Count(ask => ask.Path == "user/supply-claim"));
            Advance(1);
            Assert.Equal("Reddot", Card(popup, step, "Reddot"));
            claim.Click();
            claim.Click();
            Assert.True(Comes(() => Progress == step + 1));
            Assert.Equal("CheckIcon", Card(popup, step, "CheckIcon"));
            Loop.Advance(0.1);
        }
        Assert.Equal((steps.Count, true), (Server.Asked.Count(ask => ask.Path == "user/supply-claim"), Part(popup, "ClaimDoneText").Active));
    }

    /// <summary>The first request after midnight begins the day, and the game has not heard of it yet.</summary>
    [Fact]
    public void A_crate_of_yesterday_is_gone_and_the_player_hears_so()
    {
        var popup = Open<DailySupply_Popup>();
        Advance((int)DataRepository.Instance.SupplyData.SupplyRewards[0].GetSec() + 1);
        Server.Player.DailyCount.SupplyClaimedTime = TimeManager.CurrentTime;
        Tap(popup, "ClaimBtn");
        Assert.True(Comes(() => Toast == Words("just_changed")));
        Assert.Equal((0, User.Me.DailyCount.SupplyClaimedTime), (Progress, Server.Player.DailyCount.SupplyClaimedTime));
    }

    [Fact]
    public void The_last_crate_keeps_its_secret_until_something_moves()
    {
        var popup = Open<DailySupply_Popup>();
        var last = Part(popup, "Content").Children[^1].Part<Button>("RewardBtn");
        last.Click();
        Loop.Advance(0.3);
        Assert.NotNull(SceneObject.Find("RewardBubble_Mystery"));
        popup.MoveToIndex(4);
        Assert.True(Comes(() => SceneObject.Find("RewardBubble_Mystery") == null));
    }
}
