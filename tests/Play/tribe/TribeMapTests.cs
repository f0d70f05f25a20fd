using Server;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Commands;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2;
using Zorvik.Tribe.Battle.Shared.Utils;

namespace Play;

/// <summary>The game's own connection on a live field of the tribe map.</summary>
public class TribeMapTests : PlayTest
{
    static TribeManager Tribe => Managers.Game!.Tribe;

    FieldDetails Look()
    {
        var asked = Tribe.Handler.Sender!.GetFieldDetailsAsync();
        Until(() => asked.IsCompleted, "saw the field");
        return asked.GetAwaiter().GetResult()!;
    }

    void Do(CommandUnion command)
    {
        var done = Tribe.Handler.Sender!.SendCommand(command);
        Until(() => done.IsCompleted, $"answered {command}");
        done.GetAwaiter().GetResult();
    }

    /// <summary>Weeks of breeding, given in a moment.</summary>
    async Task GiveHerd()
    {
        var now = await Server.Time();
        Server.Kill();
        var database = new Database(Server.DataFile);
        await new Archive(database).Change(desk =>
        {
            var player = desk.Find(User.Me.Id)!.Player;
            player.UnitDatas = [.. Enumerable.Range(1, 4).Select(id => new UnitInfo { Id = id, Name = $"Rex {id}", Growth = null, Status = new() { Hp = 900, Damage = 90, Speed = 149 } })];
            player.UnitCounter = 4;
            return true;
        });
        await database.DisposeAsync();
        await Server.Start(now.ToString("O"));
        StartGame();
        Until(() => Scenes.Current == "Game" && !NetworkManager.IsWaitingForResponse, "came home");
    }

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

        var nodes = field.Components!.OfType<GatheringNodeComponentData>().ToDictionary(node => field.Entities!.Single(entity => entity.EntityId == node.EntityId).Position, node => node.EntityId);
        var (place, node) = nodes.MinBy(node => node.Key.DistanceTo(home.Position));
        Do(new MovementCommandWrapper { Command = new() { EntityId = group, TargetPos = place } });
        Assert.Contains(Look().Components!, component => component is MovementComponentData way && way.EntityId == group);

        // Somebody who comes back later finds it at work.
        Leave();
        await Server.Wait(3600);
        TimeManager.Instance.SetTime(await Server.Time());
        Join();
        var gathering = Assert.Single(Look().Components!.OfType<GatheringNodeComponentData>().Single(there => there.EntityId == node).ActiveGatherings!);
        Assert.Equal((group, User.Me.Id), (gathering.EntityId, gathering.UserId));
        Do(new ClaimGatheredCommandWrapper { Command = new() { UnitGroupEntityId = group, TargetNodeEntityId = node } });
        Leave();
        StartGame();
        Until(() => Scenes.Current == "Game", "came home");
        Assert.Contains(User.Me.FieldInboxMessages, report => report.InboxType == FieldInboxType.Personal_Gathering_Reward);
    }

    void Join()
    {
        Tribe.MakeConnection();
        Until(() => Tribe.IsLoaded, "joined");
    }

    void Leave()
    {
        Tribe.DisconnectFromTribeBattleServerAndGoHome();
        Until(() => !Tribe.Handler.IsConnected && Managers.Game!.Game.PlayType == Define.PlayType.Home, "came home");
    }
}
