using Server;
using Server.Tests;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2;
using Zorvik.Tribe.Battle.Shared.Utils;
using Define = Game.Define;

namespace Play;

/// <summary>The game's own connection on a live field of the tribe map.</summary>
public class TribeMapTests : TribePlayTest
{
    static Managers.GameManagers Services => Managers.Game!;

    [Fact]
    public async Task A_player_joins_sends_a_group_to_gather_and_leaves()
    {
        SignUp("Mira");
        await GiveHerd();
        Join();

        var field = Look();
        Assert.Equal(10_000, field.Tiles!.Length);
        var home = field.Entities!.Single(entity => entity.UserId == User.Me.Id);
        Do(new SpawnCommandWrapper { Command = new() { Position = home.Position, UnitIds = [1], RunePresetId = 0 } });
        var group = Assert.Single(Look().Entities!, entity => entity.UserId == User.Me.Id && entity.EntityId != home.EntityId).EntityId;

        // A pond gives nothing within an hour, and others may empty a node that holds little.
        var nodes = field.Components!.OfType<GatheringNodeComponentData>().Where(node => node is { NodeType: GatheringType.Wood, Remaining: > 200 })
            .ToDictionary(node => field.Entities!.Single(entity => entity.EntityId == node.EntityId).Position, node => node.EntityId);
        var (place, node) = nodes.MinBy(node => node.Key.DistanceTo(home.Position));
        Do(new MovementCommandWrapper { Command = new() { EntityId = group, TargetPos = place } });
        Assert.Contains(Look().Components!, component => component is MovementComponentData way && way.EntityId == group);

        // Somebody who comes back later finds it at work.
        Leave();
        await Pass(1200);
        Join();
        GatherData? Work() => Look().Components!.OfType<GatheringNodeComponentData>()
            .Single(there => there.EntityId == node).ActiveGatherings!.Find(gathering => gathering.EntityId == group);
        for (var patience = 0; patience < 20 && Work() is not { MainGatherCount: > 0 }; patience++)
        {
            // Whoever meets somebody on the way has to be sent again.
            Do(new MovementCommandWrapper { Command = new() { EntityId = group, TargetPos = place } });
            await Pass(60);
        }
        Assert.Equal(User.Me.Id, Work()!.UserId);
        Do(new ClaimGatheredCommandWrapper { Command = new() { UnitGroupEntityId = group, TargetNodeEntityId = node } });
        Leave();
        StartGame();
        Until(() => Scenes.Current == "Game", "came home");
        Assert.Contains(User.Me.FieldInboxMessages, report => report.InboxType == FieldInboxType.Personal_Gathering_Reward);
    }

    /// <summary>The tribe of the field has walls, guards and a catapult; a strong creature takes its time and gets there.</summary>
    [Fact]
    public async Task A_player_founds_a_land_and_loots_that_of_others()
    {
        SignUp("Thea");
        await GiveHerd();
        Join();
        var home = Look().Entities!.Single(entity => entity.UserId == User.Me.Id).Position;
        for (var id = 1; id <= 2; id++) Do(new SpawnCommandWrapper { Command = new() { Position = home, UnitIds = [id] } });
        var groups = FindGroups();

        var field = Look();
        var place = home.Within(6).First(near => field.Tiles![near.Index] is { IsOccupied: false } tile && tile.IsBuildable()
            && near.Within(1).All(beside => !field.Entities!.Exists(entity => entity.Position == beside)));
        await Walk(groups[0], place);
        Do(new BuildCommandWrapper { Command = new() { Position = place, BuildType = TribeStructureType.StructureWarehouse } });
        var wall = place.Neighbours().First(near => Look().Tiles![near.Index].IsBuildable());
        await Walk(groups[0], wall);
        Do(new OccupyCommandWrapper { Command = new() { Position = wall } });
        Do(new BuildCommandWrapper { Command = new() { Position = wall, BuildType = TribeStructureType.StructureWall } });
        SameAsOnBoard();

        var prey = Look().Entities!.Single(entity => entity.TribeId != User.Me.TribeId
            && Look().Components!.Exists(component => component is WarehouseComponentData && component.EntityId == entity.EntityId));
        for (var step = 0; step < 60 && Look().Entities!.Exists(entity => entity.EntityId == prey.EntityId); step++)
        {
            // Through whatever stands in the way, tile by tile.
            field = Look();
            var from = field.Entities!.Single(entity => entity.EntityId == groups[1]).Position;
            var way = TilePaths.Find(from, prey.Position, tile => field.Tiles![tile.Index].IsWalkable())!;
            await Walk(groups[1], way.Skip(1).FirstOrDefault(tile => field.Tiles![tile.Index] is { IsOccupied: true }, prey.Position));
            await Pass(90);
        }
        Assert.DoesNotContain(Look().Entities!, entity => entity.EntityId == prey.EntityId);
        SameAsOnBoard();
        Leave();
        StartGame();
        Until(() => Scenes.Current == "Game", "came home");
        Assert.Contains(User.Me.FieldInboxMessages, report => report.InboxType == FieldInboxType.Tribe_Looting_Reward);
    }

    [Fact]
    public async Task Fingers_send_a_group_and_whoever_comes_back_sees_it_arrive()
    {
        SignUp("Runa");
        await GiveHerd();
        AgreeToTerms();
        Join();
        var home = Look().Entities!.Single(entity => entity.UserId == User.Me.Id).Position;
        Do(new SpawnCommandWrapper { Command = new() { Position = home, UnitIds = [1] } });
        Until(() => Mine != null, "had a group");

        Tap("BattleModeBtn");
        Until(() => Services.TribeGroup.IsBattleMode, "was in battle mode");
        var field = Look();
        var goal = home.Within(4).Except(home.Within(2))
            .First(near => field.Tiles![near.Index].IsWalkable() && !field.Entities!.Exists(thing => thing.Position == near) && IsInReach(near));
        Finger.Tap(PointOf(goal));
        Until(() => Mine!.IsMoving, "walked");

        Leave();
        Join();
        Assert.True(Mine!.IsMoving);
        for (var patience = 0; patience < 60 && Mine!.EntityData.Position != goal; patience++)
        {
            await Pass(5);
            // News of the walk comes before the answer.
            Look();
        }
        Assert.Equal(goal, Mine!.EntityData.Position);
        SameAsOnBoard();
        Tap("HomeBtn");
        Until(() => !Tribe.Handler.IsConnected && Services.Game.PlayType == Define.PlayType.Home, "came home");
    }

    [Fact]
    public async Task Whoever_has_gone_home_hears_how_the_fight_ends()
    {
        var ben = await TestPlayer.SignUp(Server);
        SignUp("Nora");
        await GiveHerd(raider: ben.UserId);
        Join();
        var field = Look();
        var home = field.Entities!.Single(entity => entity.UserId == User.Me.Id).Position;
        var land = home.Within(60).Where(near => field.Tiles![near.Index] is { IsOccupied: false } tile && tile.IsBuildable() && !tile.IsSafeZone());
        var place = land.Where(near => !field.Entities!.Exists(thing => thing.Position == near)).MinBy(near => near.DistanceTo(home));
        await using (var guest = await FieldGuest.Join(Server, ben, Services.TribeField.FieldIndex))
        {
            var there = Look().Entities!.Single(entity => entity.UserId == ben.UserId).Position;
            await guest.Do(new SpawnCommandWrapper { Command = new() { Position = there, UnitIds = [1] } });
            var rival = Look().Entities!.Last(entity => entity.UserId == ben.UserId).EntityId;
            await guest.Do(new MovementCommandWrapper { Command = new() { EntityId = rival, TargetPos = place } });
            for (var patience = 0; patience < 60 && Look().Entities!.Single(entity => entity.EntityId == rival).Position != place; patience++) await Pass(20);
        }
        Do(new SpawnCommandWrapper { Command = new() { Position = home, UnitIds = [1] } });
        Do(new MovementCommandWrapper { Command = new() { EntityId = FindGroups()[0], TargetPos = place } });
        Leave();

        // Nobody is on the field now.
        var hud = Services.UI.GetSceneUI<UI_GameScene_Home>();
        Assert.False(hud.GetImage(UI_GameScene_Home.Images.TribeReddot).Object.Active);
        await Pass(900);
        Until(() => hud.GetImage(UI_GameScene_Home.Images.TribeReddot).Object.Active, "heard of it");
        StartGame();
        Until(() => Scenes.Current == "Game", "came home");
        Assert.Contains(User.Me.FieldInboxMessages, report => report.InboxType == FieldInboxType.Personal_Group_Kill);
    }

    static TribeUnitGroup? Mine => Services.TribeGroup.GetMyGroups().SingleOrDefault();

    static Vector2 PointOf(TilePosition place) => Camera.Main!.WorldToScreen(Services.TribeField.GetTile(place)!.Position);

    /// <summary>No button lies over it.</summary>
    static bool IsInReach(TilePosition place) =>
        PointOf(place) is var at && at.X > 0 && at.Y > 0 && at.X < Screen.Width && at.Y < Screen.Height && Touches.HitsAt(at).Count == 0;

    List<int> FindGroups() => [.. Look().Components!.OfType<UnitGroupComponentData>().Select(group => group.EntityId)
        .Where(id => Look().Entities!.Exists(entity => entity.EntityId == id && entity.UserId == User.Me.Id))];

    async Task Walk(int group, TilePosition place)
    {
        Do(new MovementCommandWrapper { Command = new() { EntityId = group, TargetPos = place } });
        for (var patience = 0; patience < 60 && IsWalking(); patience++) await Pass(20);

        bool IsWalking() => Look().Components!.Exists(component => component is MovementComponentData && component.EntityId == group);
    }

    /// <summary>The game's own board holds what there is, where it is, and nothing else.</summary>
    void SameAsOnBoard()
    {
        var field = Look();
        string Write(IEnumerable<EntityData> things) =>
            string.Join(' ', things.OrderBy(thing => thing.EntityId).Select(thing => $"{thing.EntityId}@{thing.Position}"));
        string Known()
        {
            var groups = Services.TribeGroup.TribeGroups.Values.Select(group => group.EntityData);
            return Write(groups.Concat(Services.TribeBuild.All<TribeEntity>().Select(thing => thing.EntityData)));
        }
        // What is under way arrives a moment later, and changes what there is.
        for (var patience = 0; patience < 50 && Write(field.Entities!) != Known(); patience++, field = Look()) Loop.Advance(0.1);
        Assert.Equal(Write(field.Entities!), Known());
    }
}
