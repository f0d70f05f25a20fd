using Server;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Play;

/// <summary>A player with four strong creatures and a tribe of one, on the way to the tribe map.</summary>
public abstract class TribePlayTest : PlayTest
{
    protected static TribeManager Tribe => Managers.Game!.Tribe;

    protected FieldDetails Look()
    {
        var asked = Tribe.Handler.Sender!.GetFieldDetailsAsync();
        Until(() => asked.IsCompleted, "saw the field");
        return asked.GetAwaiter().GetResult()!;
    }

    protected void Do(CommandUnion command)
    {
        var done = Tribe.Handler.Sender!.SendCommand(command);
        Until(() => done.IsCompleted, $"answered {command}");
        done.GetAwaiter().GetResult();
    }

    /// <summary>Weeks of breeding, given in a moment.</summary>
    protected async Task GiveHerd()
    {
        var now = await Server.Time();
        Server.Kill();
        var database = new Database(Server.DataFile);
        await new Archive(database).Change(desk =>
        {
            var player = desk.Find(User.Me.Id)!.Player;
            player.UnitDatas = [.. Enumerable.Range(1, 4).Select(id => new UnitInfo { Id = id, Name = $"Rex {id}", Growth = null, Status = new() { Hp = 90_000, Damage = 2000, Speed = 149 } })];
            player.UnitCounter = 4;
            var tribe = new Tribe { Data = new() { Id = player.UserName, Name = player.UserName, Tag = "FRN", Master = player.Id } };
            desk.Add(player.UserName, tribe);
            tribe.Add(player, Game.TribeRole.Master, now);
            tribe.Data.Inventory[TribeItemType.StructureWall] = 3;
            return true;
        });
        await database.DisposeAsync();
        await Server.Start(now.ToString("O"));
        StartGame();
        Until(() => Scenes.Current == "Game" && !NetworkManager.IsWaitingForResponse, "came home");
    }

    protected async Task Pass(int seconds)
    {
        await Server.Wait(seconds);
        var now = await Server.Time();
        TimeManager.Instance.SetTime(now);
        // The player's device keeps the same time.
        Device.Clock = new Ahead(now - DateTimeOffset.UtcNow);
        Loop.Advance(0.5);
    }

    protected void Join()
    {
        Tribe.MakeConnection();
        Until(() => Tribe.IsLoaded, "joined");
    }

    protected void Leave()
    {
        Tribe.DisconnectFromTribeBattleServerAndGoHome();
        Until(() => !Tribe.Handler.IsConnected && Managers.Game!.Game.PlayType == Define.PlayType.Home, "came home");
    }
}

sealed class Ahead(TimeSpan by) : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => DateTimeOffset.UtcNow + by;
}
