using Engine;

namespace Game.Tests;

public class HomeThingsTests : HomeTest
{
    readonly SceneObject _scene;

    public HomeThingsTests()
    {
        _scene = Assets.Instantiate("Game")!;
        Loop.Advance(0.1);
    }

    T The<T>() where T : Component => _scene.GetInChildren<T>(inactive: true)!;

    static string Picture(Component thing) => thing.Object.GetInChildren<SpriteView>()!.Sprite!.Name;

    [Fact]
    public void The_food_is_gone_when_the_last_of_it_is_eaten()
    {
        var (full, stock) = (Picture(Game.Breed.FoodSpot), Game.Breed.ClientFood);
        Game.Breed.UsedFoodValue += stock - 1;
        Assert.Equal(full, Picture(Game.Breed.FoodSpot));
        Game.Breed.UsedFoodValue++;
        Assert.NotEqual(full, Picture(Game.Breed.FoodSpot));
        Game.Breed.UsedFoodValue--;
        Assert.Equal(full, Picture(Game.Breed.FoodSpot));
    }

    [Fact]
    public void Ghosts_float_about_the_tomb_while_somebody_can_come_back()
    {
        var ghosts = new[] { Part(The<Tomb>(), "LeftGhost"), Part(The<Tomb>(), "RightGhost") };
        Assert.DoesNotContain(ghosts, ghost => ghost.IsActive);

        User.Me.DeadUnitDatas = [new UnitInfo { Id = 900, RevivableTime = TimeManager.CurrentTime.AddDays(1) }];
        GameObserver.Call(GameObserverType.Data.DeadUnitDatas);
        Advance(5);
        Assert.All(ghosts, ghost => Assert.InRange(ghost.LocalPosition.Y, 1.4f, 1.6f));
        Assert.True(ghosts[0].IsActive && ghosts[0].LocalPosition.X < 0 && ghosts[1].LocalPosition.X > 0);

        User.Me.DeadUnitDatas = [];
        GameObserver.Call(GameObserverType.Data.DeadUnitDatas);
        Assert.DoesNotContain(ghosts, ghost => ghost.IsActive);
    }

    [Fact]
    public void New_winners_take_the_stage_while_the_game_runs()
    {
        string[] On() => [.. The<Contest>()._userNameTexts.Where(name => name.Object.Active).Select(name => name.Text)];
        void Win(int id, params string[] names)
        {
            Server.Answer("contest/prev-result",
                new { ContestResult = new { Id = id, Winners = names.Select(name => new { UserName = name, Skin = new Skin() }) } });
            GameObserver.Call(GameObserverType.Game.DAILY);
            Loop.Advance(1);
        }

        Win(1, "Ada", "Bo", "Cy");
        Assert.Equal(["Ada", "Bo", "Cy"], On());
        Win(2, "Dot", "Eli");
        Assert.Equal(["Dot", "Eli"], On());
        Assert.Equal(2, The<Contest>().Object.GetAllInChildren<ZorvikBase>().Count);
    }

    [Fact]
    public void The_crate_opens_early_so_that_it_stands_open_in_time()
    {
        var crate = The<DailySupply>();
        var needed = DataRepository.Instance.SupplyData.SupplyRewards[1].NeedMinuet * 60;
        (User.Me.DailyCount.SupplyProgress, User.Me.DailyCount.SupplyClaimedTime) = (1, TimeManager.CurrentTime);

        Clock.Advance(TimeSpan.FromSeconds(needed - 3));
        crate.UpdateUI();
        Loop.Advance(0.1);
        Assert.True(crate.Get<Animator>()!.IsPlaying("Idle"));
        Assert.InRange(Part(crate, "Fill").Get<SpriteView>()!.Fill, 0.9f, 0.999f);

        Clock.Advance(TimeSpan.FromSeconds(1.5));
        crate.UpdateUI();
        Loop.Advance(0.1);
        Assert.True(crate.Get<Animator>()!.IsPlaying("Claimable"));

        User.Me.DailyCount.SupplyProgress = DataRepository.Instance.SupplyData.SupplyRewards.Count;
        crate.UpdateUI();
        Loop.Advance(0.1);
        Assert.False(Part(crate, "Gague").IsActive);
        Assert.True(crate.Get<Animator>()!.IsPlaying("Idle"));
    }
}
