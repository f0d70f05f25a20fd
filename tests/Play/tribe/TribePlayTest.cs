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
    /// <param name="raider">Somebody else, whose creatures are slow to break a wall.</param>
    protected async Task GiveHerd(string? raider = null)
    {
        var now = await Server.Time();
        await ChangeRecords(desk =>
        {
            Found(desk, User.Me.Id, "FRN", damage: 2000);
            if (raider != null) Found(desk, raider, "MOSS", damage: 60);
        });

        void Found(Desk desk, string id, string tag, int damage)
        {
            var player = desk.Find(id)!.Player;
            player.UnitDatas = [.. Enumerable.Range(1, 4)
                .Select(unit => new UnitInfo { Id = unit, Name = $"Rex {unit}", Growth = null, Status = new() { Hp = 90_000, Damage = damage, Speed = 149 } })];
            player.UnitCounter = 4;
            var tribe = new Tribe { Data = new() { Id = player.UserName, Name = player.UserName, Tag = tag, Master = player.Id } };
            desk.Add(player.UserName, tribe);
            tribe.Add(player, Game.TribeRole.Master, now);
            TribeItemType[] materials =
            [
                TribeItemType.Thatch, TribeItemType.Hide, TribeItemType.Claw, TribeItemType.Metal,
                TribeItemType.RealMetal, TribeItemType.Wood, TribeItemType.Stone,
            ];
            foreach (var material in materials) tribe.Data.Inventory[material] = 5000;
            tribe.Data.Inventory[TribeItemType.StructureWall] = 3;
        }
    }

    protected async Task Pass(int seconds)
    {
        await Server.Wait(seconds);
        TimeManager.Instance.SetTime(await Server.Time());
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
