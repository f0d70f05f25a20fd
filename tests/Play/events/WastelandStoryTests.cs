namespace Play;

/// <summary>Somebody who has played for months crosses the wasteland.</summary>
public class WastelandStoryTests : StoryTest
{
    const string WastelandWeek = "2027-02-10T12:00:00Z";

    static Managers.GameManagers World => Managers.Game!;

    static PostApocalypseManager Stage => World.postApocalypse;

    static PostApocalypseUser Record => UserEvent.Instance.PostApocalypse!;

    [Fact]
    public async Task Three_stages_on_a_line_that_loses_everything_once_and_a_server_that_dies_at_the_last_blow()
    {
        ConsentFlow.SaveVersion();
        SignUp("Wanda");
        await Become(player =>
        {
            player.Record.BestLevel = 60;
            player.UnitDatas = [.. Enumerable.Range(1, 60)
                .Select(id => new UnitInfo { Id = id, Growth = null, Status = { Hp = 2500, Damage = 60, Speed = 20 } })];
        }, WastelandWeek);
        ReadNews();
        NetworkManager.Carrier = () => new BadLine();
        NetworkManager.CreateClient();
        for (var stage = 0; stage < 3; stage++) await Cross(stage);
    }

    async Task Cross(int number)
    {
        if (Shown("StartBtn") == null) EventDoors.Open(DataRepository.Event.GetEventInValid(EventType.PostApocalypse)!);
        Tap("StartBtn");
        Until(() => World.Game is { PlayType: Define.PlayType.PostApocalypse, IsSceneLoading: false }, "entered the wasteland");
        TapInWorld(Stage.GetPortalTiles()[0].Portal!.Object);
        Tap("SpawnBtn");
        See(nameof(PostApocalypseSetUnit_Popup));
        for (var group = 0; group < 5; group++)
        {
            Rest(0.5);
            Tap("AutoSelectBtn");
            Tap(Shown(nameof(PostApocalypseSetUnit_Popup))!.Part("SpawnBtn"));
        }
        Rest();
        Picture($"wasteland {number} groups");
        var score = Record.Ranking.Score;
        var hasDied = number != 1;
        for (var seconds = 0; Shown(nameof(PostApocalypseClear_Popup)) == null; seconds++)
        {
            Assert.True(seconds < 600, "The stage never ends.");
            if (!Stage.stageEnd && Stage.playerUnitGroups.Exists(group => group.IsFree && !group.IsAttackingStructure)) Attack();
            if (!hasDied && Stage.boss!.hurt >= Stage.boss.hp)
            {
                hasDied = true;
                var now = await Server.Time();
                Server.Kill();
                await Server.Start($"{now:O}");
            }
            if (seconds == 20) Picture($"wasteland {number} way");
            Rest(0.5);
            Thread.Sleep(5);
        }
        Rest(7);
        Picture($"wasteland {number} won");
        var sheet = DataRepository.Event.PostApocalypseData;
        Assert.Equal((number + 1, score + sheet.ClearScore + sheet.KillScore * Stage.enemyUnits.Count(group => group.IsDead)),
            (Record.Progress.Stage, Record.Ranking.Score));
        Tap("ClaimBtn");
        Until(() => World.Game is { PlayType: Define.PlayType.Home, IsSceneLoading: false }, "came home");
        See("StartBtn");
    }

    static void Attack()
    {
        World.postApocalypseField.SelectTile = World.postApocalypseField.Tiles.First(tile => tile.boss != null);
        Stage.MoveAllGroup();
    }
}
