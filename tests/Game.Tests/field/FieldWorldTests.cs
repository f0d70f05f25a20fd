using Engine;
using Newtonsoft.Json.Linq;
using Server;

namespace Game.Tests;

/// <summary>Groups, prey, eggs and rulers of the field, with the game's own server behind them.</summary>
public class FieldWorldTests : HomeTest
{
    static readonly int[] Strong = [9, 10, 11];

    static Map Map => User.Me.Map;

    public FieldWorldTests()
    {
        new SceneObject("MainCam").Add<Camera>();
        // Everybody wins, unless a test says otherwise.
        foreach (var unit in User.Me.UnitDatas) (unit.Status.Hp, unit.Status.Damage, unit.Status.Hurt) = (4000, 900, 0);
    }

    /// <summary>The server takes over the player as it stands, and the groups set off.</summary>
    void Send(string path, object body)
    {
        if (!_keeps) Server.KeepPlayer();
        _keeps = true;
        var request = path switch
        {
            "hunt" => Api.StartHunting([(int)body + 8], Prey((int)body).TargetData, Prey((int)body).Object.Position - Define.FieldPosOffSet),
            "loot" => Api.StartLooting([.. Strong], (int)body),
            _ => Api.StartRaiding([.. (int[])body]),
        };
        var isDone = false;
        request.OnResult((ok, why) => isDone = ok ? true : throw new InvalidOperationException(why));
        Assert.True(Comes(() => isDone));
    }

    bool _keeps;

    static HuntTarget Prey(int index) => Game.Hunt.GetHuntTarget(index)!;

    void Until(Func<bool> condition, int seconds)
    {
        for (; seconds > 0 && !condition(); seconds--)
        {
            Advance(1);
            Loop.Step(0);
        }
        Assert.True(condition());
    }

    /// <summary>As after a pause: everybody is where the record and the clock say.</summary>
    void Skip(int seconds)
    {
        Clock.Advance(TimeSpan.FromSeconds(seconds));
        Game.Group.InitGroup();
        Loop.Advance(0.1);
    }

    static T Group<T>() where T : FieldUnitGroup => Game.Group.Object.GetInChildren<T>(inactive: true)!;

    [Fact]
    public void A_hunt_goes_out_wins_and_comes_home()
    {
        Send("hunt", 1);
        var group = Group<HuntUnitGroup>();
        var way = Map.HuntingData[0].GetTotalTime();
        Advance((int)(way / 2));
        Assert.Equal(0.5,
            Vector3.Distance(group.Object.Position, Define.FieldPosOffSet) / Vector3.Distance(Prey(1).Object.Position, Define.FieldPosOffSet), 0.1);

        Skip((int)way);
        Until(() => Map.ReturnData.Count == 1, 10);
        Assert.False(Prey(1).Object.Active);
        Assert.Single(User.Me.RewardDatas);
        Assert.NotNull(group.Object.FindChild("Spoils"));

        Skip((int)way);
        Assert.Empty(Map.ReturnData);
        Assert.False(group.IsAlive);
        Assert.True(Creature(9).IsAtHome);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_is_late_after_a_long_sleep_or_on_a_later_day(bool isSleep)
    {
        Send("hunt", 1);
        var half = Map.HuntingData[0].GetTotalTime() / 2;
        Loop.Advance(0.1);
        Clock.Advance(TimeSpan.FromSeconds(half));
        if (isSleep) Loop.Step(half);
        else Game.Game.OnManualResume();

        Assert.True(Comes(() => Vector3.Distance(Group<HuntUnitGroup>().Object.Position, Define.FieldPosOffSet)
            > 0.45 * Vector3.Distance(Prey(1).Object.Position, Define.FieldPosOffSet)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_egg_is_fought_for_as_the_server_has_decided(bool isWon)
    {
        if (!isWon)
            foreach (var id in Strong) (User.Me.GetUnit(id)!.Status.Hp, User.Me.GetUnit(id)!.Status.Damage) = (1, 1);
        Map.Record.LootingWinCount = 1;
        Map.LootPoints[0].Status.Hp = 100;
        Map.LootPoints[0].Status.Damage = 10;
        Send("loot", 0);
        Skip(300);
        Assert.Equal(Trips.StandOff, Vector3.Distance(Group<LootUnitGroup>().Object.Position, Game.Loot.GetLootPoint(0)!.Object.Position), 0.01);

        // The button covers the point.
        Game.Field.FieldSet.GetInChildren<LootBattleBtn>(inactive: true)!.Hit();
        Assert.True(Game.Loot.IsBattleSimulation(0));
        var point = Game.Loot.GetLootPoint(0);
        Until(() => !Game.Loot.IsBattleSimulation(0), 60);
        Loop.Advance(0.1);

        Assert.Equal(isWon, Map.LootPoints[0].IsRespawn);
        Assert.Equal(isWon, Game.Loot.GetLootPoint(0) != point);
        Assert.Equal(isWon ? 1 : 0, Map.ReturnData.Count(trip => trip.UnitIds.Count == Strong.Length));
        Assert.Equal(isWon, Game.Group.Object.GetInChildren<LootUnitGroup>(inactive: true)?.Object.FindChild("Spoils") != null);
        // Who fell has left home, and everybody else gets there.
        Skip(300);
        Assert.Equal(isWon, Strong.All(id => Game.Unit.GetUnit(id) is { IsAtHome: true }));
        Assert.Null(Game.Group.Object.GetInChildren<LootUnitGroup>(inactive: true));
    }

    /// <summary>The player has fought for it in another window.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void An_egg_that_is_fought_for_twice_stands_there_as_the_first_time_ended(bool isFighting, bool isWon)
    {
        Map.Record.LootingWinCount = 1;
        (Map.LootPoints[0].Status.Hp, Map.LootPoints[0].Status.Damage) = isWon ? (100, 10) : (1_000_000, 10_000);
        Send("loot", 0);
        Skip(300);
        if (isFighting) Game.Field.FieldSet.GetInChildren<LootBattleBtn>(inactive: true)!.Hit();
        Server.Act(Server.Desk.Find(User.Me.Id)!, "user/loot-finish", new { id = 1, log = "" });
        if (isFighting) Until(() => !Game.Loot.IsBattleSimulation(0), 60);
        else Send("hunt", 4);
        Advance(3);
        var seen = Look();
        Game.Loot.DestroyAndSpawnLootPoint();
        Assert.Equal((isWon, Look()), (Map.LootPoints[0].IsRespawn, seen));

        static string Look()
        {
            var point = Game.Loot.GetLootPoint(0)!;
            return $"{point.Object.FindChild("Egg")!.Active} {string.Join(' ', point.GetEnemies().Select(guard => guard!.Object.Active ? $"{guard.Object.LocalPosition:F1}" : "-"))}";
        }
    }

    /// <summary>Nothing that failed may cost a battle, or leave half of it on the field.</summary>
    [Theory]
    [InlineData("user/loot-finish")]
    [InlineData("user/loot-battle")]
    public void A_battle_that_nobody_has_counted_can_be_fought_again(string broken)
    {
        Map.Record.LootingWinCount = 1;
        Send("loot", 0);
        Skip(300);
        if (broken == "user/loot-battle") Map.LootingData[0].Battle = null;
        Server.Refuse(broken);
        Game.Field.FieldSet.GetInChildren<LootBattleBtn>(inactive: true)!.Hit();
        Until(() => Game.Loot.IsWaitingForBattle(0) && !Game.Loot.IsBattleSimulation(0), 60);
        UI.CloseAllPopupUI();

        Assert.Equal(Strong, Group<LootUnitGroup>().Fighters.Select(unit => unit.Id));
        Assert.All(Group<LootUnitGroup>().Fighters, unit => Assert.Equal(0, unit.Hurt));
        Assert.All(Game.Loot.GetLootPoint(0)!.GetEnemies(), guard => Assert.False(guard!.IsFakeDead()));
        Assert.Equal(broken == "user/loot-finish", Server.Asked.Exists(ask => ask.Path == "user/loot-finish"));
    }

    [Theory]
    [InlineData("user/raid-finish")]
    [InlineData("user/raid-battle")]
    public void A_raid_that_nobody_has_counted_can_be_fought_again(string broken)
    {
        Map.Boss.Hurt = 5;
        Send("raid", Strong);
        Skip(600);
        if (broken == "user/raid-battle") Map.RaidData!.Battle = null;
        Server.Refuse(broken);
        Game.Field.FieldSet.GetInChildren<RaidBattleBtn>(inactive: true)!.Hit();
        Until(() => Game.Raid.IsWaitingForBattle && !Game.Raid.IsBattleSimulation, 60);
        UI.CloseAllPopupUI();

        Assert.Equal(Strong, Group<RaidUnitGroup>().Fighters.Select(unit => unit.Id));
        Assert.All(Group<RaidUnitGroup>().Fighters, unit => Assert.Equal(0, unit.Hurt));
        Assert.Equal((5, 0), (Game.Raid.CurrentRaidBoss!.BattleHurt, Map.Level));
    }

    /// <summary>The map goes with all that is fought for on it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4)]     // after which no boss comes
    public void A_battle_for_an_egg_ends_with_its_map(int level)
    {
        int[] raiders = [12, 13, 14];
        Map.Level = level;
        foreach (var id in raiders) User.Me.GetUnit(id)!.Status.Damage = 1_000_000;
        Map.Record.LootingWinCount = 1;
        (Map.LootPoints[0].Status.Hp, Map.LootPoints[0].Status.Damage) = (100_000, 1);
        Send("loot", 0);
        Skip(60);
        Send("raid", raiders);
        Skip(600);
        Game.Field.FieldSet.GetInChildren<LootBattleBtn>(inactive: true)!.Hit();
        Game.Field.FieldSet.GetInChildren<RaidBattleBtn>(inactive: true)!.Hit();
        Until(() => Map.Level == level + 1, 60);
        Until(() => !Game.Loot.IsBattleSimulation(0), 2);
        Until(() => Game.Group.GetUnitGroup<LootUnitGroup>(1) == null, 10);
        Advance(60);
        Assert.DoesNotContain("user/loot-finish", Server.Asked.Select(ask => ask.Path));
        Assert.Equal([0, 0, 0, 0, 0, 0], Map.LootPoints[0].Status.Hurts);
    }

    [Fact]
    public void When_a_ruler_falls_the_next_map_opens_and_the_last_one_leaves_nobody()
    {
        SceneObject.Find("MainCam")!.Destroy();
        Loop.Advance(0.1);
        Assets.Instantiate("Game");
        Loop.Advance(0.1);
        UI.CloseAllPopupUI();
        int[] raiders = [9, 10, 11, 12, 13, 14, 15, 16];
        foreach (var unit in User.Me.UnitDatas) (unit.Status.Hp, unit.Status.Damage) = (1_000_000, 1_000_000);
        Game.Game.ChangePlayMode(Define.PlayType.Field);
        Loop.Advance(3);
        for (var level = 0; level < Define.MapMaxLevel; level++)
        {
            Assert.Equal(level, Map.Level);
            Send("raid", raiders);
            Skip(600);
            Game.Field.FieldSet.GetInChildren<RaidBattleBtn>(inactive: true)!.Hit();
            Until(() => !Game.Raid.IsBattleSimulation && Map.Level == level + 1, 120);
            UI.CloseAllPopupUI();
            Until(() => Game.Field.FieldSet is { Active: true } field && field.Name == $"FieldSet_{Map.GetSafeLevel()}", 30);
            Skip(600);
            UI.CloseAllPopupUI();
            Assert.DoesNotContain(raiders, User.Me.IsAway);
        }
        Assert.Null(Game.Raid.CurrentRaidBoss);
        Assert.NotNull(Game.Loot.GetLootPoint(2));
    }

    /// <summary>There the next group is on its way, and nobody can fight for it here.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_ruler_that_has_fallen_in_another_window_makes_room_here_too(bool isFought)
    {
        SceneObject.Find("MainCam")!.Destroy();
        Loop.Advance(0.1);
        Assets.Instantiate("Game");
        Loop.Advance(0.1);
        UI.CloseAllPopupUI();
        Game.Game.ChangePlayMode(Define.PlayType.Field);
        Loop.Advance(3);
        Send("raid", Strong);
        Skip(600);
        var next = JObject.FromObject(Map);
        (next["Level"], next["RaidData"]!["GroupId"], next["RaidData"]!["StartedTime"]) = (1, 2, TimeManager.CurrentTime.AddDays(1));
        var news = new { GaveNothing = true, Map = next, User.Me.UnitDatas };
        Server.Answer("user/raid-finish", news);
        if (isFought) Game.Field.FieldSet.GetInChildren<RaidBattleBtn>(inactive: true)!.Hit();
        else User.Me.Apply(JObject.FromObject(news).ToString());
        Until(() => Game.Field.FieldSet.Name == "FieldSet_1", 120);
        Assert.False(Game.Raid.IsWaitingForBattle);
    }

    /// <summary>A game of tiles that is paid for, say.</summary>
    [Fact]
    public void The_next_map_waits_for_those_who_play_something_else()
    {
        SceneObject.Find("MainCam")!.Destroy();
        Loop.Advance(0.1);
        Assets.Instantiate("Game");
        Loop.Advance(0.1);
        UI.CloseAllPopupUI();
        foreach (var id in Strong) User.Me.GetUnit(id)!.Status.Damage = 1_000_000;
        Send("raid", Strong);
        Skip(600);
        Game.Field.FieldSet.GetInChildren<RaidBattleBtn>(inactive: true)!.Hit();
        Game.Game.ChangePlayMode(Define.PlayType.Adventure);
        Until(() => Map.Level == 1, 120);
        UI.CloseAllPopupUI();
        Advance(10);
        Assert.Equal(Define.PlayType.Adventure, Game.Game.PlayType);
        Game.Game.ChangePlayMode(Define.PlayType.Home);
        Until(() =>
        {
            UI.CloseAllPopupUI();
            return Game.Field.FieldSet.Name == "FieldSet_1";
        }, 30);
        Assert.Equal(Define.PlayType.Field, Game.Game.PlayType);
    }

    [Fact]
    public void Prey_flees_from_a_roar_unless_it_is_hunted_and_moves_its_home_along()
    {
        var (free, hunted) = (Prey(3), Prey(4));
        Map.HuntingData = [new() { GroupId = 5, UnitIds = [9], TargetIndex = 4, StartedTime = TimeManager.CurrentTime }];
        Game.Field.FieldSet.Active = true;
        var roarer = free.Object.Position - new Vector3(1, 0, 0);
        hunted.Object.Position = free.Object.Position;
        FieldGround.Scare(roarer, 1.5f);
        Assert.Equal((true, false), (free.IsMove, hunted.IsMove));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Prey_lives_on_open_ground_and_stays_there(int level)
    {
        Map.Level = level;
        Game.Field.Reset_NewMap();
        Game.Hunt.SpawnNewHuntTargets();
        var land = Game.Field.Land;
        for (var stroll = 0; stroll < 5; stroll++)
            foreach (var enemy in FieldRepository.Instance.GetFieldEnemies(User.Me))
            {
                var prey = Prey(enemy.TargetIndex);
                prey.StartMove();
                Assert.True(land.IsOpen(prey.Goal, 0));
                prey.Object.Position = prey.Goal;
                prey.StopMove();
                // It turns aside where a roar would drive it into a lake.
                prey.StartRunAway(prey.Object.Position + new Vector3(stroll - 2, 2, 0));
                Assert.DoesNotContain(land.Waters, water => Vector2.Distance(FieldGround.Flat(prey.Goal), new(water.X, water.Y)) < water.Z);
                prey.StopMove();
            }
    }

    [Fact]
    public void Prey_within_the_ground_of_a_den_leaves_it()
    {
        var (land, prey) = (Game.Field.Land, Prey(3));
        var den = land.Closed.MaxBy(circle => circle.Z);
        prey.SetPosition(Define.FieldPosOffSet + FieldGround.Project(den.X, den.Y));
        Assert.False(land.IsOpen(prey.Object.Position, prey.Room));
        prey.StartMove();
        Assert.True(land.IsOpen(prey.Goal, prey.Room));
    }

    [Fact]
    public void Prey_of_another_map_or_a_finished_event_breaks_nothing()
    {
        Map.HuntingData = [new() { GroupId = 5, UnitIds = [9], TargetIndex = 500, StartedTime = TimeManager.CurrentTime }];
        GameObserver.Call(GameObserverType.Data.Map);
        Assert.Null(Game.Group.GetUnitGroup<HuntUnitGroup>(5));
    }

    [Fact]
    public void Home_is_as_near_as_the_player_left_it()
    {
        Assets.Instantiate("Game");
        Loop.Advance(3);
        UI.CloseAllPopupUI();
        var camera = Game.Input.MainCamTr;
        // High up, where the ground is farther away.
        camera.Position = new(3, 25, -1);
        foreach (var mode in new[] { Define.PlayType.Field, Define.PlayType.Home })
        {
            Game.Game.ChangePlayMode(mode);
            Loop.Advance(3);
        }
        Assert.Equal(-1 - (25 - camera.Position.Y) / 1.72, camera.Position.Z, 0.01);
    }
}
