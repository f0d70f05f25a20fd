namespace Play;

/// <summary>The first two days of a player, as somebody would play them.</summary>
public class StoryTests : StoryTest
{
    [Fact]
    public Task Two_days_from_the_first_egg_to_a_second_nest() => Live();

    [Fact]
    public async Task Nothing_is_lost_or_doubled_by_a_bad_line_a_server_that_dies_and_hasty_fingers()
    {
        IsHasty = true;
        NetworkManager.Carrier = () => new BadLine();
        await Live(interrupt: async () =>
        {
            var now = await Server.Time();
            Server.Kill();
            await Server.Start(now.ToString("O"));
        });
    }

    async Task Live(Func<Task>? interrupt = null)
    {
        interrupt ??= () => Task.CompletedTask;
        SignUp("Mira");
        Tap("CloseBtn");
        Picture("1 home");

        Hatch("2 first egg");
        Hatch("3 second egg");
        Picture("4 two creatures");

        while (User.Me.UnitDatas.Exists(unit => !unit.IsGrowthCompleted)) await Pass(5);
        Pair();
        Picture("5 pair");
        await interrupt();
        Close("BGExitBtn");
        await Pass(SecondsToEgg());
        Until(() => SceneObject.Find("Egg")?.Get<Egg>() is { IsValidTouch: true }, "saw the egg");
        Picture("6 egg");
        TapInWorld(SceneObject.Find("Egg")!);
        Until(() => User.Me.EggDatas.Count == 1, "took the egg in");
        await interrupt();
        await Pass(User.Me.EggDatas[0].GetRemainingTime());
        Hatch("7 mutant");
        Assert.Equal([1, 2, 3], User.Me.UnitDatas.Select(unit => unit.Id).Order());
        Assert.True(User.Me.GetUnit(3)!.GetLevel() > 3);

        await Collect(interrupt);

        TapInWorld(SceneObject.Find("PlusNest")!);
        Tap("BuildBtn");
        Until(() => User.Me.NestDatas.Count == 2, "built a nest");
        Rest(2);
        Picture("8 second nest");

        var (id, food) = (User.Me.Id, User.Me.Food);
        await Server.Wait(24 * 60 * 60);
        StartGame();
        Until(() => Scenes.Current == "Game" && !NetworkManager.IsWaitingForResponse, "came home on the next day");
        Rest(3);
        Picture("9 next day");
        Assert.Equal((id, 2, 3), (User.Me.Id, User.Me.NestDatas.Count, User.Me.UnitDatas.Count));
        Assert.True(User.Me.Food < food);
        Assert.All(User.Me.UnitDatas, unit => Assert.True(unit.IsGrowthCompleted));
    }

    /// <summary>Three creatures are the first goal. What it brings comes by mail.</summary>
    async Task Collect(Func<Task> interrupt)
    {
        Tap("TargetQuest");
        Until(() => User.Me.OtherRewardDatas.Count > 0, "got mail for the first quest");
        Rest(0.8);
        Picture("8 first quest");
        await interrupt();
        Rest(2);
        Tap("RewardBtn");
        See("Reward_Popup");
        Rest();
        Tap("OtherRewardTabBtn");
        Rest();
        Picture("8 mailbox");
        var food = User.Me.Food;
        Tap(SceneObject.Find("OtherRewardBody")!.GetAllInChildren<Button>().Find(button => button.Name == "ClaimBtn")!.Object);
        Until(() => User.Me.OtherRewardDatas.Count == 0, "emptied the mailbox");
        Rest(0.8);
        Picture("8 food flies");
        Assert.Equal((1, 1), (User.Me.RewardCounter, User.Me.Quests.FindQuestId(1004)!.Level));
        Assert.InRange(User.Me.Food - food, 1, 80);
        Close("BGExitBtn");
        Rest();
    }

    static int SecondsToEgg() => (int)Math.Ceiling((User.Me.NestDatas[0].EggStatus!.CreatedTime - TimeManager.CurrentTime).TotalSeconds);

    void Pair()
    {
        TapInWorld(SceneObject.Find("Nest")!);
        for (var i = 0; i < 2; i++)
        {
            Rest();
            Tap($"Slot{i + 1}Btn");
            See("UnitChoose_Popup");
            Rest();
            Picture($"5 choice {i + 1}");
            Tap(SceneObject.Find("UnitChoose_Popup")!.GetAllInChildren<UI_SlotBtn>().ElementAt(i).Object);
            See("SelectNestUnit_Popup");
            Rest();
            Picture($"5 question {i + 1}");
            Tap("LeftBtn");
            Until(() => (i == 0 ? User.Me.NestDatas[0].Slot1UnitId : User.Me.NestDatas[0].Slot2UnitId) > 0, $"moved into place {i + 1}");
        }
        Rest();
    }

    void Hatch(string picture)
    {
        TapInWorld(SceneObject.Find("Incubator")!);
        See("Incubator_Popup");
        Rest();
        Picture(picture);
        var hatched = User.Me.UnitCounter;
        Tap(SceneObject.Find("Incubator_Popup")!.Part("Content").Child(0)!);
        Rest();
        Picture(picture + " close");
        Tap("HatchBtn");
        Until(() => User.Me.UnitCounter > hatched, "hatched");
        See("NewUnit_Popup");
        Rest(3);
        Picture(picture + " hatched");
        Tap("GetBtn");
        Until(() => Shown("NewUnit_Popup") == null, "went home");
        Close("Incubator_ExitBtn");
        Rest();
    }
}
