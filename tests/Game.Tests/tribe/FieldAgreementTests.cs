using Engine;
using Server;
using Server.Tests;
using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Game.Tests;

/// <summary>
/// Ten minutes of walking and fighting by the server's own rules, followed by several games one after the other. Whoever
/// watches, and from whenever on, sees in the end what is there.
/// </summary>
public class FieldAgreementTests : TribeTest
{
    const double StepSeconds = 0.5;

    /// <param name="News">Bundles, as they were sent.</param>
    /// <param name="Field">How it was after them; only now and then.</param>
    sealed record Moment(DateTimeOffset Time, List<byte[]> News, byte[]? Field);

    readonly List<Moment> _story = [];

    /// <summary>When somebody walked, two fought and a building was under attack, all at once.</summary>
    int _busy;

    readonly List<string> _watchers = [];

    void Happen(int players, int groupsOfEach, TimeSpan time)
    {
        using var battle = new Battlefield();
        var all = Enumerable.Range(0, players).Select(i => battle.AddPlayer($"player{i}")).ToArray();
        Tribe[] tribes = [battle.AddTribe("suns", all[..(players / 2)]), battle.AddTribe("moons", all[(players / 2)..])];
        _watchers.AddRange(["player0", $"player{players / 2}"]);
        var crowd = new Crowd(battle, tribes, seed: 4);
        var prey = battle.Field.Things.First(thing => thing.Kind is WallComponentData or WarehouseComponentData);
        foreach (var (i, player) in all.Index())
        {
            foreach (var item in Enum.GetValues<Define.ItemType>()) player.Player.Inventory[item] = 10_000;
            player.Player.Runes = Enumerable.Range(1, 30).ToDictionary(id => id, _ => new Rune { Level = 3 });
            player.Player.RuneSlots = [new() { Slots = [1, 2, 3, 4, 5, 6] }, new() { Slots = [11, 12, 13, 14, 15, 17] }];
            for (var group = 1; group < groupsOfEach; group++) battle.Put(player, battle.BaseOf(all[(i + group) % players]).Place);
            battle.Put(player, i == 0 ? prey.Place : battle.BaseOf(player).Place);
        }
        Note();
        for (var end = Battlefield.Now + time; Battlefield.Now < end; Note())
        {
            crowd.Act();
            crowd.Act();
            battle.Pass(StepSeconds);
        }

        void Note()
        {
            var things = battle.Field.Things;
            var isBusy = _busy == 0 && things.Any(thing => thing.IsWalking) && things.Any(thing => thing.IsFighting)
                && things.Any(thing => thing.Notes.Work == nameof(Siege));
            if (isBusy) _busy = _story.Count;
            var isTold = _story.Count == 0 || isBusy || Battlefield.Now >= _story[0].Time + time;
            _story.Add(new(Battlefield.Now, battle.Field.Broadcasts.Take(), isTold ? HubBody.Write(battle.Field.Show()) : null));
        }
    }

    static FieldDetails Read(Moment moment) => HubBody.Read<FieldDetails>(moment.Field!);

    /// <summary>Comes as one of the players at that moment, and hears everything up to another one.</summary>
    void Follow(string player, string tribe, int from, int to, Range lost = default)
    {
        var left = MainThread.PostAsync(() => Game.Tribe.DisconnectFromTribeBattleServerAsync().Forget());
        Assert.True(Comes(() => left.IsCompleted && !Handler.IsConnected));
        (User.Me.Id, User.Me.TribeId, Game.Tribe.Data) = (player, tribe, new() { Id = tribe });
        Clock.Set(_story[from].Time.ToString("O"));
        Field = Read(_story[from]);
        TimeManager.Device = Clock;
        Join();
        Assert.True(Comes(() => !Game.Game.IsSceneLoading));
        for (var now = from + 1; now <= to; now++)
        {
            Clock.Advance(TimeSpan.FromSeconds(StepSeconds));
            if (now >= lost.Start.Value && now < lost.End.Value) continue;
            var heard = now;
            End.Answer(HubMethod.GetLatesteBroadcastables, frame => After(HubBody.Read<ulong>(frame.Body), heard));
            var told = MainThread.PostAsync(() =>
            {
                foreach (var bundle in _story[heard].News) Handler.Receiver.OnBroadcastMessages(HubBody.Read<BroadcastedMessageUnion?[]>(bundle));
            });
            Loop.Step(StepSeconds);
            told.GetAwaiter().GetResult();
            Assert.True(Comes(() => Handler.Receiver.IsListening), $"deaf after {now}");
        }
    }

    List<BroadcastedMessageUnion?> After(ulong last, int until) =>
        [.. _story[..(until + 1)].SelectMany(moment => moment.News).SelectMany(bundle => HubBody.Read<BroadcastedMessageUnion?[]>(bundle))
            .Where(message => message!.Id > last)];

    // --- What is there

    static string Line(EntityData entity, float? hp) => $"{entity.EntityId} of {entity.UserId}/{entity.TribeId} at {entity.Position} has {hp ?? 0:0.0}";

    static IEnumerable<string> OnBoard() =>
        Game.TribeField.TileList.Where(tile => tile.Info.IsOccupied).Select(tile => $"{tile.Pos} belongs to {tile.Info.OccupyingTribeID}")
            .Concat(Game.TribeGroup.TribeGroups.Values.Select(group => Line(group.EntityData, group.Hp)))
            .Concat(Game.TribeBuild.All<TribeEntity>().Select(thing => Line(thing.EntityData, thing switch
            {
                TribeStructure structure => structure.Hp,
                TribeFieldBoss boss => boss.StatusComponentData.Hp,
                _ => null,
            })));

    static IEnumerable<string> OnServer(FieldDetails field)
    {
        var points = field.Components!.OfType<StatusComponentData>().ToDictionary(status => status.EntityId, status => status.Hp);
        return field.Tiles!.Where(tile => tile.IsOccupied).Select(tile => $"{tile.Pos} belongs to {tile.OccupyingTribeID}")
            .Concat(field.Entities!.Select(entity => Line(entity, points.GetValueOrDefault(entity.EntityId))));
    }

    void Agree(int at, string who)
    {
        var (shown, real) = (OnBoard().ToHashSet(), OnServer(Read(_story[at])).ToHashSet());
        Assert.True(shown.SetEquals(real),
            $"{who} at {at}\n  shown {string.Join("\n        ", shown.Except(real).Take(5))}\n  is    {string.Join("\n        ", real.Except(shown).Take(5))}");
    }

    [Fact]
    public void Everybody_sees_what_the_server_knows()
    {
        Happen(players: 10, groupsOfEach: 5, TimeSpan.FromMinutes(10));
        var end = _story.Count - 1;
        Assert.True(Read(_story[0]).Components!.OfType<UnitGroupComponentData>().Count() >= 50);

        Follow(_watchers[0], "suns", 0, end);
        Agree(end, "the first");
        Follow(_watchers[1], "moons", 0, end);
        Agree(end, "the second");

        Assert.NotEqual(0, _busy);
        Follow(_watchers[0], "suns", _busy, _busy);
        var groups = Game.TribeGroup.TribeGroups.Values;
        Assert.Contains(groups, group => group.IsMoving);
        Assert.Contains(groups, group => group is { IsActiveGroup: true, CombatTurnBasedComponentData.IsTasking: true });
        Assert.Contains(groups, group => group is { IsActiveGroup: true, CurTile.IsAttackStructure: true });
        Follow(_watchers[0], "suns", _busy, end);
        Agree(end, "who came later");
        Follow(_watchers[1], "moons", 0, end, lost: 300..420);
        Assert.Contains(HubMethod.GetLatesteBroadcastables, End.Asked);
        Agree(end, "whose line was cut");
    }
}
