using System.Diagnostics;
using Server;
using Server.Tests;
using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Commands;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Play;

/// <summary>Whatever happens on the tribe map, the game shows the field as it is, and the herd as the server has it.</summary>
public class TribeDeedsTests : TribePlayTest
{
    static readonly int _deeds = int.Parse(Environment.GetEnvironmentVariable("ZORVIK_DEEDS") ?? "150"), _seed = int.Parse(Environment.GetEnvironmentVariable("ZORVIK_SEED") ?? "1");

    readonly Whims _whims = new(_seed);
    readonly Queue<string> _log = [];
    readonly List<(TestPlayer Player, FieldGuest Guest)> _others = [];

    static TribeBuildManager Build => Managers.Game!.TribeBuild;

    [Fact]
    public async Task The_game_shows_what_is_so()
    {
        SignUp();
        AgreeToTerms();
        TestPlayer[] players = [await TestPlayer.SignUp(Server), await TestPlayer.SignUp(Server)];
        var ids = players.Select(player => player.UserId!).Prepend(User.Me.Id).ToList();
        var now = await Server.Time();
        await ChangeRecords(desk =>
        {
            foreach (var id in ids) Feed(desk.Find(id)!);
            Found("ferns", ids[1], ids[0]);
            Found("moss", ids[2]);

            void Found(string name, params string[] members)
            {
                var tribe = new Tribe { Data = new() { Id = name, Name = name, Tag = name, Master = members[0] } };
                desk.Add(name, tribe);
                foreach (var member in members) tribe.Add(desk.Find(member)!.Player, member == members[0] ? Game.TribeRole.Master : Game.TribeRole.SubMaster, now);
                foreach (var item in Enum.GetValues<TribeItemType>()) tribe.Data.Inventory[item] = 10_000;
            }
        });
        Join();
        var field = Tribe.CurrentServerInfo.FieldIndex;
        foreach (var player in players) _others.Add((player, await FieldGuest.Join(Server, player, field)));
        for (var turn = 0; turn < _deeds; turn++)
        {
            await Act(Look());
            // News take a moment, and more happens meanwhile.
            var (difference, patience) = ("", Stopwatch.StartNew());
            do
            {
                Loop.Advance(0.1);
                Until(() => !NetworkManager.IsWaitingForResponse && NetworkManager.QueueCount == 0, "heard from the server");
                difference = Said + Differences(Look());
            }
            while (difference != "" && patience.Elapsed < TimeSpan.FromSeconds(8));
            Managers.Game!.Unit.SetDefenceUnitIds([]);
            Assert.True(difference == "", $"seed {_seed}, deed {turn}: {difference}\n{string.Join('\n', _log)}\n{string.Join('\n', Errors)}");
        }
        foreach (var (_, guest) in _others) await guest.DisposeAsync();
    }

    static void Feed(PlayerDocument document)
    {
        var player = document.Player;
        foreach (var item in Enum.GetValues<Define.ItemType>()) player.Inventory[item] = 10_000;
        player.Record.BestLevel = 3000;
        player.UnitDatas = [.. Enumerable.Range(1, 20).Select(id => new UnitInfo { Id = id, Name = $"Rex {id}", Growth = null, Status = new() { Hp = 400 * id, Damage = 50 * id, Speed = 149 } })];
        player.UnitCounter = 20;
    }

    // --- What happens

    async Task Act(FieldDetails details)
    {
        var (map, field) = Read(details);
        var who = _whims.Next(4) % 3;
        if (_whims.OneIn(4))
        {
            var time = _whims.OneIn(5) ? _whims.Next(600) : 1 + _whims.Next(40);
            Note($"{time} s pass");
            await Pass(time);
            return;
        }
        var me = Find(who == 0 ? User.Me.Id : _others[who - 1].Player.UserId!);
        if (Enumerable.Range(0, 10).Select(_ => new Ideas(_whims).Think(me, map, field)).FirstOrDefault(idea => idea is not null) is not { } command) return;
        Note($"{who} {command.GetType().Name} {Newtonsoft.Json.JsonConvert.SerializeObject(command, new Newtonsoft.Json.JsonSerializerSettings { NullValueHandling = Newtonsoft.Json.NullValueHandling.Ignore })}");
        // As the screen does that sends them.
        if (who == 0 && command is AddUnitBaseCommandWrapper { Command.UnitIds: { } guards }) Managers.Game!.Unit.SetDefenceUnitIds([.. guards]);
        if (who == 0) Do(command);
        else await _others[who - 1].Guest.Do(command);
    }

    void Note(string text)
    {
        _log.Enqueue(text);
        if (_log.Count > 40) _log.Dequeue();
    }

    /// <summary>As the server has stored the player.</summary>
    User Find(string id)
    {
        using var file = Server.OpenFile();
        return Json.Read<User>(file.First("SELECT document FROM player WHERE id = $1", row => row.GetString(0), id)!)!;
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

    // --- What the game shows

    string Differences(FieldDetails details)
    {
        var (_, field) = Read(details);
        var me = Find(User.Me.Id);
        return string.Join("; ", OnField(field).Concat(OfHerd(me)).Take(4));
    }

    static IEnumerable<string> OnField(Field field)
    {
        foreach (var thing in field.Things.Where(thing => thing.IsGroup))
            if (!Managers.Game!.TribeGroup.TryGetTribeUnitGroup(thing.Id, out var group)) yield return $"group {thing.Id} is not seen";
            else if (group.EntityData.TribeId != thing.Tribe) yield return $"group {thing.Id} of '{thing.Tribe}' is shown as of '{group.EntityData.TribeId}'";
            else if (Math.Abs(group.Hp - thing.Hp) > 1) yield return $"group {thing.Id} has {thing.Hp} hit points and shows {group.Hp}";
            else if (group.EntityData.Position != thing.Place) yield return $"group {thing.Id} at {thing.Place} is shown at {group.EntityData.Position}";
        foreach (var id in Managers.Game!.TribeGroup.TribeGroups.Keys)
            if (field.Find(id) is null) yield return $"group {id} is still seen";
        foreach (var thing in field.Things.Where(thing => !thing.IsGroup && thing.Kind is not FieldBuffTowerComponentData))
            if (Build.FindStructureById<TribeEntity>(thing.Id) is not { } shown) yield return $"{thing.Kind.GetType().Name} {thing.Id} is not seen";
            else if (shown.EntityData.TribeId != thing.Tribe) yield return $"{thing.Kind.GetType().Name} {thing.Id} of '{thing.Tribe}' is shown as of '{shown.EntityData.TribeId}'";
            else if (shown is TribeStructure structure && Math.Abs(structure.Hp - thing.Hp) > 1) yield return $"{thing.Kind.GetType().Name} {thing.Id} has {thing.Hp} hit points and shows {structure.Hp}";
            else if (shown is TribeBase { Data: var data } && thing.Kind is PlayerBaseComponentData home && !data.DefenceUnitEntityIds!.Order().SequenceEqual(home.DefenceUnitEntityIds!.Order())) yield return $"base {thing.Id} shows other guards";
        foreach (var entity in Build.All<TribeEntity>())
            if (field.Find(entity.Id) is null) yield return $"{entity.GetType().Name} {entity.Id} is still seen";
        foreach (var tile in field.Tiles)
            if (Managers.Game!.TribeField.GetTile(tile.Pos) is { } shown && (shown.Info.OccupyingTribeID ?? "") != tile.OccupyingTribeID) yield return $"{tile.Pos} of '{tile.OccupyingTribeID}' is shown as of '{shown.Info.OccupyingTribeID}'";
    }

    static IEnumerable<string> OfHerd(User stored)
    {
        var me = User.Me;
        (string, IEnumerable<object>, IEnumerable<object>)[] lists =
        [
            ("living", Ids(me.UnitDatas), Ids(stored.UnitDatas)), ("dead", Ids(me.DeadUnitDatas), Ids(stored.DeadUnitDatas)), ("on the map", me.UserField.UnitGroupIds.Order().Cast<object>(), stored.UserField.UnitGroupIds.Order().Cast<object>()),
            ("tribe", [me.TribeId ?? ""], [stored.TribeId ?? ""]), ("trophies", [me.UserField.Trophy], [stored.UserField.Trophy]),
            ("base", [me.UserField.BaseLocation?.FieldIndex ?? 0], [stored.UserField.BaseLocation?.FieldIndex ?? 0]),
            ("goods", me.Inventory.Where(item => item.Value != 0).OrderBy(item => item.Key).Select(item => (object)$"{item}"), stored.Inventory.Where(item => item.Value != 0).OrderBy(item => item.Key).Select(item => (object)$"{item}")),
            ("drawn", Managers.Game!.Unit.GetUnits(available: false, tagFilter: false).Select(unit => unit.UnitId).Order().Cast<object>(), Ids(stored.UnitDatas)),
        ];
        foreach (var (what, shown, real) in lists)
            if (!shown.SequenceEqual(real)) yield return $"{what}: {string.Join(',', real.Except(shown))} missing, {string.Join(',', shown.Except(real))} too many ({shown.Count()}, {real.Count()})";
    }

    static IEnumerable<object> Ids(IEnumerable<UnitInfo> units) => units.Select(unit => unit.Id).Order().Cast<object>();
}
