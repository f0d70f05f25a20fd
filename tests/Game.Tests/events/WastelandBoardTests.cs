using Engine;
using static Game.PostApocalypseMapData;

namespace Game.Tests;

/// <summary>The rules of the wasteland's board, without a server behind it.</summary>
public class WastelandBoardTests : HomeTest
{
    const string Report = "event/postapocalypse-claim";

    static PostApocalypseManager Stage => Game.postApocalypse;

    static PostApocalypseFieldManager Field => Game.postApocalypseField;

    public WastelandBoardTests()
    {
        Clock.Set("2027-01-14T12:00:00Z");
        new SceneObject("MainCam").Add<Camera>();
    }

    /// <summary>Woods, but for what these rows say.</summary>
    static void Draw(params string[] rows)
    {
        var map = Enumerable.Range(0, 30).Select(y => (rows.ElementAtOrDefault(y) ?? "").PadRight(30, 'T'));
        new PostApocalypseMapEditor(Read("Sketch", map)).LoadMap(0);
    }

    static string WayTo(int x, int y) =>
        Field.FindPath(Field.Tiles[0], Field.GetTile((x, y))!) is { } path ? string.Join(' ', path.Select(tile => $"{tile.Pos.X},{tile.Pos.Y}")) : "none";

    /// <summary>Only open ground leads on, but the goal may be anything. Odd columns lie half a tile lower.</summary>
    [Theory]
    [InlineData(0, 0, "0,0")]
    [InlineData(2, 0, "0,0 1,0 2,0")]
    [InlineData(3, 1, "0,0 1,0 2,1 3,1")]   // a portal ends the way …
    [InlineData(4, 1, "none")]              // … and leads nowhere else
    [InlineData(0, 1, "0,0 0,1")]           // into the woods, if they are next to it
    [InlineData(0, 2, "none")]
    public void Ways_lead_over_open_ground(int x, int y, string way)
    {
        Draw("...TT", "TT.0.");
        Assert.Equal(way, WayTo(x, y));
    }

    /// <summary>At a corner half of it lies beyond the edge, and none on the far side of the board.</summary>
    [Fact]
    public void A_catapult_reaches_two_tiles()
    {
        Draw();
        Assert.Equal(18, Field.GetAttackableTiles(Field.GetTile((10, 10))!).Distinct().Count());
        Assert.Equal([(1, 0), (0, 1), (2, 0), (2, 1), (0, 2), (1, 1)], Field.GetAttackableTiles(Field.Tiles[0]).Select(tile => tile.Pos));
        foreach (var column in new[] { 10, 11 })
        {
            var tile = Field.GetTile((column, 10))!;
            var two = Field.GetNeighbors(tile).SelectMany(Field.GetNeighbors).Except([tile]).Distinct();
            Assert.Equal(two.OrderBy(near => near.Pos), Field.GetAttackableTiles(tile).OrderBy(near => near.Pos));
        }
    }

    /// <summary>What the weak cannot take goes on to the others, and whoever falls has lost everything.</summary>
    [Fact]
    public void A_blow_is_shared_by_all_who_stand()
    {
        var creatures = User.Me.UnitDatas.Take(3).ToList();
        foreach (var (unit, (hp, hurt)) in creatures.Zip([(10, 0), (5, 3), (7, 0)])) (unit.Status.Hp, unit.Status.Hurt) = (hp, hurt);
        Game.Unit.RefreshUnitState();
        var group = new PostApocalypseGroupData(creatures.Select(unit => new PostApocalypseUnitData(unit.Id)));
        group.TakeDamage(12, PostApocalypseTile.ByBoss);
        Assert.Equal([5, 0, 2], group.units.Select(unit => unit.GetCurrentHP()));
        Assert.False(group.IsDead());
        group.TakeDamage(100, PostApocalypseTile.ByBoss);
        Assert.True(group.IsDead());
    }

    /// <summary>One in the middle, two side by side, three in a triangle; a fourth is not seen, but counted.</summary>
    [Fact]
    public void Groups_that_rest_share_a_tile()
    {
        Open(0);
        for (var count = 1; count <= 4; count++)
        {
            SampleStage.SendOut(1, first: count);
            Loop.Advance(0.5);
            var groups = Stage.playerUnitGroups;
            Assert.Equal(Math.Min(count, 3), groups.Count(group => group.Object.IsActive));
            Assert.Equal(Math.Min(count, 3), groups.Where(group => group.Object.IsActive).Select(group => group.Object.Position).Distinct().Count());
        }
    }

    /// <summary>Ten maps take turns, and come back in other looks.</summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(9, 9, 0)]
    [InlineData(10, 0, 1)]
    [InlineData(29, 9, 2)]
    [InlineData(30, 0, 0)]
    public void Maps_take_turns(int stage, int map, int look)
    {
        Open(stage);
        var expected = PostApocalypseMapEditor.GetMapList()[map];
        Assert.Equal((look, expected.enemySpawnTileNum.Count), (Field.ColorType, Stage.enemyUnits.Count));
        Assert.Equal(expected.portalTileNums, Stage.GetPortalTiles().Select(tile => GetTileNum(tile.Pos.X, tile.Pos.Y)));
    }

    /// <summary>Whoever leaves takes the light along, unless somebody else still looks; a portal is always seen.</summary>
    [Fact]
    public void What_nobody_watches_lies_in_the_dark()
    {
        Open(0);
        SampleStage.SendOut(1, first: 1);
        var (group, portal) = (Stage.playerUnitGroups[0], Stage.GetPortalTiles()[0]);
        var open = Field.GetNeighbors(portal).First(tile => tile.TileState == PostApocalypseDefine.TileState.Neutral);
        group.SetPath([portal, open]);
        Loop.Advance(5);
        var (light, near) = (open.Color, Field.GetTilesWithinRange(portal.Pos, 1));
        Assert.Equal(Field.GetNeighbors(portal).Append(portal).OrderBy(tile => tile.Pos), near.OrderBy(tile => tile.Pos));

        Field.CheckInVisible(portal, 1);
        Assert.All(near, tile => Assert.True(tile.IsVisibleTile));
        foreach (var tile in near) tile._useVision = true;
        open.VisibleTile();
        open.VisibleTile();
        Field.CheckInVisible(portal, 1);
        Assert.Equal((true, true), (open.IsVisibleTile, portal.IsVisibleTile));
        Field.CheckInVisible(portal, 1);
        Assert.Equal((false, true, false), (open.IsVisibleTile, portal.IsVisibleTile, group.Object.Child("Body")!.Active));
        open.VisibleTile();
        Loop.Advance(2);
        Assert.Equal((light, true), (open.Color, group.Object.Child("Body")!.Active));
    }

    /// <summary>Side by side they hold on to each other, and let go of one that falls.</summary>
    [Fact]
    public void Walls_join()
    {
        Open(1);
        var (left, right) = (Stage.walls[0]!, Stage.walls[1]!);
        static int Bridges(PostApocalypseWall wall) => Enumerable.Range(0, 6).Count(side => wall.Object.Child(0)!.Child(side)!.Active);
        Assert.Equal((1, 1), (Bridges(left), Bridges(right)));
        Field.Tiles.First(tile => tile.currentStructure == right).DestroyStructure();
        Assert.Equal(0, Bridges(left));
    }

    /// <summary>Nobody has to guess where an enemy will be by the time a group is there.</summary>
    [Fact]
    public void Whoever_is_sent_against_an_enemy_follows_it()
    {
        Open(0);
        SampleStage.SendOut(1);
        var (group, enemy) = (Stage.playerUnitGroups[0], Stage.enemyUnits[0]);
        Field.SelectTile = enemy.CurTile;
        var away = Field.GetNeighbors(enemy.CurTile).First(tile => tile.TileState == PostApocalypseDefine.TileState.Neutral);
        enemy.SetPath([enemy.CurTile, away]);
        Loop.Advance(8);
        Assert.True(enemy.CheckOnCurrentTile(away));
        Stage.MoveOneGroup();
        for (var seconds = 0; !enemy.IsAttackingUnit && seconds < 60; seconds++) Loop.Advance(1);
        Assert.Equal((true, true), (enemy.IsAttackingUnit, group.IsAttackingUnit));
    }

    [Fact]
    public void Blows_at_the_same_moment_can_all_be_read()
    {
        Open(0);
        for (var blow = 0; blow < 6; blow++) Stage.boss!.TakeDamage(100 + blow);
        Loop.Advance(0.3);
        var places = Scenes.Roots.SelectMany(root => root.GetAllInChildren<DamageText>()).ToList().ConvertAll(number => number.Object.Position);
        Assert.Equal(6, places.Count);
        Assert.All(places, place => Assert.Single(places, other => Math.Abs(other.X - place.X) < 2 && Math.Abs(other.Y - place.Y) < 1));
    }

    /// <summary>While one report is on its way the others become one.</summary>
    [Fact]
    public void Whatever_happens_meanwhile_goes_with_one_more_report()
    {
        Open(0);
        Server.Answer(Report, new { isClear = false });
        Server.Asked.Clear();
        foreach (var enemy in Stage.enemyUnits.ToList()) enemy.TakeDamage(1_000_000, PostApocalypseTile.ByGroup, null);
        Loop.Advance(1);
        var reports = Server.Asked.Where(asked => asked.Path == Report)
            .Select(asked => asked.Body["info"]!["UnitDamage"]!.Values<int>().Count(damage => damage > 0));
        Assert.Equal([1, Stage.enemyUnits.Count - 1], reports);
    }

    static void Open(int stage)
    {
        SampleStage.Open(stage);
        Loop.Advance(0.1);
    }
}
