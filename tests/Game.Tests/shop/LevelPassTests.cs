using Engine;

namespace Game.Tests;

public class LevelPassTests : HomeTest
{
    static void Reach(int boss, int level = 0)
    {
        (User.Me.MutantBossData.Level, User.Me.Record.BestLevel) = (boss, level);
        LevelPasses.Follow(User.Me);
    }

    [Theory]
    [InlineData(0, "Boss Pass I", "0", "0/50")]
    [InlineData(50, "Boss Pass I", "50", "")]
    [InlineData(51, "Boss Pass II", "1", "1/50")]
    [InlineData(101, "Boss Pass III", "1", "1/50")]
    public void The_raid_has_a_pass_for_every_fifty_bosses(int boss, string title, string level, string progress)
    {
        Reach(boss);
        var popup = Open<IAP_NormalMBRPass_Popup>();
        Assert.Equal((title, level, progress), (TextOf(popup, "TitleText"), TextOf(popup, "PassLevelText"), TextOf(popup, "PassProgressText")));
        Assert.Equal(boss > 0, Part(popup, "PassProgressGauge").Get<Image>()!.Fill > 0);
        Assert.Equal(boss > 0, Part(popup, "TabBtn1").Child("Reddot")!.Active);
    }

    [Fact]
    public void What_is_due_is_claimed_at_once_and_the_rest_says_why_not()
    {
        Reach(boss: 2);
        Server.KeepPlayer();
        var popup = Open<IAP_NormalMBRPass_Popup>();
        SceneObject Reward(int level, string place) => Part(popup, "Content").Child($"{level}")!.Part(place);

        Reward(3, "Tier1Item1").Get<Button>()!.Click();
        Assert.Equal(Words("pass_failure_level"), Toast);
        Reward(1, "Tier2Item1").Get<Button>()!.Click();
        Assert.Equal(Words("pass_failure_unlock"), Toast);
        UI.ClosePopupsExcept(1);

        Reward(2, "Tier1Item1").Get<Button>()!.Click();
        Loop.Advance(0.5);
        Tap(UI.Slot<ClaimAll_Popup>()!, "ClaimBtn");
        Assert.True(Comes(() => User.Me.LevelPassData[LevelPassType.NORMALMBR1].ClaimTier1 == 2));
        Assert.True(Reward(2, "Tier1Item1").Part("Claim").Active);
        Assert.False(Part(popup, "TabBtn1").Child("Reddot")!.Active);
    }

    /// <summary>With the purchase lock on, whoever gets as far as the store hears of it.</summary>
    [Theory]
    [InlineData(LevelPassTierType.Tier1, "Row1", "parental_control_purchase", false)]
    [InlineData(LevelPassTierType.Tier1, "Both", "parental_control_purchase", false)]
    [InlineData(LevelPassTierType.Tier2, "Row1", "pass_already_purchase", true)]
    [InlineData(LevelPassTierType.Tier3, "Row1", "parental_control_purchase", false)]
    [InlineData(LevelPassTierType.Tier3, "Row2", "pass_already_purchase", true)]
    [InlineData(LevelPassTierType.Tier3, "Both", "pass_already_purchase", true)]
    public void A_row_is_bought_once(LevelPassTierType owned, string row, string toast, bool isMarked)
    {
        Managers.Global.LocalData.ParentalControl_Purchase = 1;
        User.Me.Quests.LevelPass = new(TimeManager.CurrentTime.AddDays(3)) { Tier = owned };
        var popup = Open<Quest_PassPage_Popup>();
        Assert.Equal(isMarked, Part(popup, row).Part("Purchase").Active);
        Tap(popup, row);
        Assert.Equal(Words(toast), Toast);
    }

    [Theory]
    [InlineData(50, "more_clear_normalmbr")]
    [InlineData(51, "parental_control_purchase")]
    public void The_second_raid_pass_waits_for_its_first_boss(int boss, string toast)
    {
        Managers.Global.LocalData.ParentalControl_Purchase = 1;
        Reach(boss);
        Tap(Open<NormalMBR_PassPage_Popup>(), "Pass2");
        Assert.Equal(Words(toast), Toast);
    }

    /// <summary>Some bosses leave two or three eggs at once.</summary>
    [Fact]
    public void A_pass_counts_all_its_eggs()
    {
        var popup = Open<NormalMBR_PassPage_Popup>();
        Assert.Equal(["5", "10", "15"], new[] { "Pass1", "Pass2", "Pass3" }.Select(pass => Part(popup, pass).Part("MainItem").GetInChildren<Label>()!.Text));
    }

    [Fact]
    public void A_pass_shows_what_it_would_bring_at_once()
    {
        Reach(boss: 0, level: 149);
        var row = Part(Open<Growth_PassPage_Popup>(), "Row");
        IEnumerable<string> Now() => row.Part("CurrentContent").Children.Where(place => place.Active).Select(place => place.GetInChildren<Label>()!.Text);
        Assert.Equal(["65", "43"], Now());
        Reach(boss: 0, level: 150);
        GameObserver.Call(GameObserverType.Data.LevelPassData);
        Loop.Advance(0.1);
        Assert.Equal(["105", "69"], Now());
    }

    [Fact]
    public void All_that_a_pass_would_bring_at_once_has_room_beside_its_price()
    {
        User.Me.Quests.LevelPass = new(TimeManager.CurrentTime.AddDays(9)) { Level = 30 };
        var things = Part(Open<Quest_PassPage_Popup>(), "Row2").Part("CurrentContent");
        Loop.Advance(0.1);
        var (ground, last) = (things.Parent!, things.Children[^1]);
        Assert.Equal(6, things.Children.Count);
        Assert.InRange(ground.ToLocal(last.ToWorld(new(last.Rect!.Max, 0))).X, ground.Rect!.Min.X, ground.Rect.Max.X);
    }
}
