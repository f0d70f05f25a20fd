using System.Diagnostics;
using Server;
using Server.Tests;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.V2;
using Define = Game.Define;

namespace Play;

/// <summary>
/// Three players in two tribes do what comes to their mind on one field, and the server dies now and then. One of them plays the real
/// game: it shows the field and the herd as they are.
/// </summary>
public class TribeDeedsTests : TribePlayTest
{
    /// <summary>More of them by hand: ZORVIK_DEEDS=1000, and ZORVIK_SEED for others.</summary>
    static readonly int _deeds = Whims.Setting("ZORVIK_DEEDS", 100), _seed = Whims.Setting("ZORVIK_SEED", 1);

    readonly Whims _whims = new(_seed);
    readonly Queue<string> _log = [];
    readonly List<(TestPlayer Player, FieldGuest Guest)> _others = [];

    static Managers.GameManagers World => Managers.Game!;

    [Fact]
    public async Task The_game_shows_what_is_so()
    {
        SignUp();
        AgreeToTerms();
        TestPlayer[] players = [await TestPlayer.SignUp(Server), await TestPlayer.SignUp(Server)];
        var now = await Server.Time();
        await ChangeRecords(desk =>
        {
            foreach (var id in players.Select(player => player.UserId!).Append(User.Me.Id)) Grow(desk.Find(id)!.Player);
            Found(desk, "ferns", now, players[0].UserId!, User.Me.Id);
            Found(desk, "moss", now, players[1].UserId!);
        });
        Join();
        foreach (var player in players) _others.Add((player, await FieldGuest.Join(Server, player, Tribe.CurrentServerInfo.FieldIndex)));
        for (var turn = 0; turn < _deeds; turn++)
        {
            await Act();
            // News take a moment, and more happens meanwhile.
            var patience = Stopwatch.StartNew();
            while (Differences() is { Length: > 0 } difference)
                if (patience.Elapsed.TotalSeconds > 60) Assert.Fail($"seed {_seed}, deed {turn}: {difference}\n{string.Join('\n', _log)}");
        }
        foreach (var (_, guest) in _others) await guest.DisposeAsync();
    }

    static void Grow(User player)
    {
        foreach (var item in Enum.GetValues<Define.ItemType>()) player.Inventory[item] = 10_000;
        (player.Record.BestLevel, player.UnitCounter) = (3000, 20);
        player.UnitDatas = [.. Enumerable.Range(1, 20)
            .Select(id => new UnitInfo { Id = id, Name = $"Rex {id}", Growth = null, Status = new() { Hp = 400 * id, Damage = 50 * id, Speed = 149 } })];
    }

    static void Found(Desk desk, string name, DateTimeOffset now, params string[] members)
    {
        var tribe = new Tribe { Data = new() { Id = name, Name = name, Tag = name, Master = members[0] } };
        desk.Add(name, tribe);
        foreach (var member in members) tribe.Add(desk.Find(member)!.Player, member == members[0] ? Game.TribeRole.Master : Game.TribeRole.SubMaster, now);
        foreach (var item in Enum.GetValues<TribeItemType>()) tribe.Data.Inventory[item] = 10_000;
    }

    // --- What happens

    async Task Act()
    {
        var who = _whims.Next(4) % 3;
        if (_whims.OneIn(50)) await Die();
        else if (_whims.OneIn(4)) await Wait();
        else if (_whims.OneIn(8)) await Belong(who);
        else await Order(who);
    }

    void Note(string text)
    {
        _log.Enqueue(text);
        if (_log.Count > 40) _log.Dequeue();
    }

    async Task Wait()
    {
        var time = _whims.OneIn(5) ? _whims.Next(4000) : 1 + _whims.Next(40);
        Note($"{time} s pass");
        await Pass(time);
    }

    async Task Order(int who)
    {
        var (map, field) = Read(Watch());
        var me = Find(who == 0 ? User.Me.Id : _others[who - 1].Player.UserId!);
        if (Enumerable.Range(0, 10).Select(_ => new Ideas(_whims).Think(me, map, field)).FirstOrDefault(idea => idea is not null) is not { } command) return;
        Note($"{who} {Ideas.Describe(command)}");
        if (who == 0) Try(() => Do(command));
        else await _others[who - 1].Guest.Do(command);
    }

    /// <summary>Who belongs where changes while everybody looks.</summary>
    async Task Belong(int who)
    {
        var tribe = _whims.Pick("ferns", "moss");
        if (who > 0)
        {
            var (player, path) = (_others[who - 1].Player, _whims.Pick("tribe/banish", "tribe/leave", "tribe/enter", "tribe/enter"));
            player.TribeId = Find(player.UserId!).TribeId;
            var answer = await player.Ask(path, new { id = path == "tribe/banish" ? User.Me.Id : tribe });
            Note($"{who} {path} {tribe} {answer.Status}");
            return;
        }
        Note($"0 leaves '{User.Me.TribeId}' or joins {tribe}");
        if (Tribe.HasTribe) World.UI.ShowPopupUI<Tribe_QuitCheck_Popup>().QuitOrDestroy();
        else Api.JoinTribe(tribe).OnResult((ok, reply) =>
        {
            if (ok) Tribe.ApplyTribeData(reply);
        });
    }

    async Task Die()
    {
        Note("the server dies");
        var now = await Server.Time();
        Server.Kill();
        Loop.Advance(0.5);
        await Server.Start($"{now:O}");
        foreach (var (i, (player, guest)) in _others.ToList().Index())
        {
            await guest.DisposeAsync();
            _others[i] = (player, await FieldGuest.Join(Server, player, Tribe.CurrentServerInfo.FieldIndex));
        }
    }

    // --- What is so

    /// <summary>After a long time, or when the server has died, the game comes to the field anew.</summary>
    void Try(Action act)
    {
        Until(() =>
        {
            if (World.Game is { PlayType: Define.PlayType.Home, IsSceneLoading: false } && !Tribe.IsConnecting) Tribe.MakeConnection();
            return Tribe is { IsLoaded: true, Handler.IsConnected: true };
        }, "was on the field");
        try
        {
            act();
        }
        catch (Exception end) when (end is Grpc.Core.RpcException or HubException or IOException or InvalidOperationException)
        {
            Note($"the line broke: {end.Message}");
        }
    }

    FieldDetails Watch()
    {
        FieldDetails? seen = null;
        while (seen is null) Try(() => seen = Look());
        return seen;
    }

    static (TribeMap, Field) Read(FieldDetails details)
    {
        var (map, field) = (new TribeMap(), new Field(details.FieldIndex, new(), TimeManager.CurrentTime));
        map[details.FieldIndex] = field;
        foreach (var tile in details.Tiles!) field[tile.Pos].OccupyingTribeID = tile.OccupyingTribeID;
        var parts = details.Components!.ToLookup(part => part.EntityId);
        foreach (var entity in details.Entities!)
            field.Add(new(entity, parts[entity.EntityId].First())
            {
                Status = parts[entity.EntityId].OfType<StatusComponentData>().FirstOrDefault(),
                Structure = parts[entity.EntityId].OfType<StructureComponentData>().FirstOrDefault(),
            });
        return (map, field);
    }

    /// <summary>As the server has stored the player.</summary>
    User Find(string id)
    {
        using var file = Server.OpenFile();
        return Json.Read<User>(file.First("SELECT document FROM player WHERE id = $1", row => row.GetString(0), id)!)!;
    }

    // --- What the game shows

    string Differences()
    {
        Loop.Advance(0.1);
        Until(() => !NetworkManager.IsWaitingForResponse && NetworkManager.QueueCount == 0, "heard from the server");
        var (_, field) = Read(Watch());
        return Said + string.Join("; ", OfThings(field).Concat(OfLand(field)).Concat(OfRecord(Find(User.Me.Id))).Take(4));
    }

    static IEnumerable<string> OfThings(Field field)
    {
        foreach (var thing in field.Things.Where(thing => thing.Kind is not FieldBuffTowerComponentData))
        {
            var (group, built) = (World.TribeGroup.GetTribeUnitGroup(thing.Id), World.TribeBuild.FindStructureById<TribeEntity>(thing.Id));
            var real = (thing.Tribe, thing.Place, Hp: group is null && built is not TribeStructure ? 0 : (int)thing.Hp);
            if ((group?.EntityData ?? built?.EntityData) is not { } shown) yield return $"{thing.Kind.GetType().Name} {thing.Id} is not seen";
            else if ((shown.TribeId, shown.Position, (int)(group?.Hp ?? (built as TribeStructure)?.Hp ?? 0)) is var seen && seen != real)
                yield return $"{thing.Kind.GetType().Name} {thing.Id} is {real} and shown as {seen}";
            if (thing.Kind is PlayerBaseComponentData home && built is TribeBase { Data: var data }
                && !data.DefenceUnitEntityIds!.SequenceEqual(home.DefenceUnitEntityIds!))
                yield return $"base {thing.Id} shows other guards";
        }
        foreach (var id in World.TribeGroup.TribeGroups.Keys.Concat(World.TribeBuild.All<TribeEntity>().Select(entity => entity.Id)))
            if (field.Find(id) is null) yield return $"{id} is still seen";
    }

    static IEnumerable<string> OfLand(Field field)
    {
        foreach (var tile in field.Tiles)
            if (World.TribeField.GetTile(tile.Pos) is var shown && shown?.Info.OccupyingTribeID != tile.OccupyingTribeID)
                yield return $"{tile.Pos} of '{tile.OccupyingTribeID}' is shown as of '{shown?.Info.OccupyingTribeID}'";
            else if (shown!.Color != shown.GetTilecColor()) yield return $"{tile.Pos} does not look {shown.Tint}";
    }

    static IEnumerable<string> OfRecord(User stored)
    {
        var me = User.Me;
        (string, IEnumerable<object?>, IEnumerable<object?>)[] lists =
        [
            ("living", Ids(me.UnitDatas), Ids(stored.UnitDatas)),
            ("at home", [.. World.Unit.GetUnits(available: false, tagFilter: false).Select(unit => unit.UnitId).Order()], Ids(stored.UnitDatas)),
            ("dead", Ids(me.DeadUnitDatas), Ids(stored.DeadUnitDatas)),
            ("on the map", [.. me.UserField.UnitGroupIds.Order()], [.. stored.UserField.UnitGroupIds.Order()]),
            ("tribe, field, trophies, guarded mates", Place(me), Place(stored)), ("goods", Goods(me), Goods(stored)),
        ];
        foreach (var (what, shown, real) in lists)
            if (!shown.SequenceEqual(real)) yield return $"{what}: {string.Join(',', real)}, and shown are {string.Join(',', shown)}";
    }

    static IEnumerable<object?> Ids(IEnumerable<UnitInfo> units) => [.. units.Select(unit => unit.Id).Order()];

    static IEnumerable<object?> Place(User player) =>
        [player.TribeId ?? "", player.UserField.BaseLocation?.FieldIndex, player.UserField.Trophy, player.UserField.SupportBaseCount];

    static IEnumerable<object?> Goods(User player) => [.. player.Inventory.Where(item => item.Value != 0).OrderBy(item => item.Key)];
}
