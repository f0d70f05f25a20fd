using Grpc.Core;
using Xunit.Abstractions;

namespace Server.Tests;

/// <summary>The power goes while everybody is busy on the tribe map.</summary>
[Collection(nameof(TimeManager))]
public sealed class SuddenEndTests(TestServer server, ITestOutputHelper output) : IClassFixture<TestServer>
{
    const int Players = 5, Herd = 12, FieldIndex = 3;

    /// <summary>More of them by hand: ZORVIK_LIVES=200.</summary>
    static readonly int _lives = Whims.Setting("ZORVIK_LIVES", 2);

    static readonly string[] _tribes = ["ferns", "stones"];

    readonly Random _chance = new(1);
    readonly List<TestPlayer> _players = [];
    int _commands;
    volatile bool _isOver;

    [Fact]
    public async Task Nobody_is_lost_or_doubled_however_often_the_server_dies()
    {
        _ = new Workshop();
        for (var i = 0; i < Players; i++) _players.Add(await TestPlayer.SignUp(server));
        server.Kill();
        await Open(async (_, archive) => await archive.Change(desk =>
        {
            foreach (var name in _tribes) desk.Add(name, new Tribe { Data = new() { Id = name, Name = name, Master = _players[0].UserId! } });
            var tribe = desk.Find<Tribe>(_tribes[0])!;
            foreach (var player in _players.Select(player => desk.Find(player.UserId!)!.Player))
            {
                player.UnitDatas = [.. Enumerable.Range(1, Herd)
                    .Select(id => new UnitInfo { Id = id, Growth = null, Status = new() { Hp = 900, Damage = 90, Speed = 149 } })];
                player.UnitCounter = Herd;
                player.Inventory[(Define.ItemType)TribeItemType.BaseMoveTicket] = 1000;
                tribe.Add(player, TribeRole.Builder, DateTimeOffset.UnixEpoch);
            }
            return 0;
        }));

        for (var life = 0; life < _lives; life++)
        {
            await server.Start();
            _isOver = false;
            var playing = _players.Select(player => Play(player, new Random(_chance.Next()))).ToList();
            for (var end = _commands + _chance.Next(20, 100); _commands < end;) await Task.Delay(1);
            _isOver = true;
            server.Kill();
            await Task.WhenAll(playing);
            await Open((database, archive) => archive.Change(desk =>
            {
                var map = new TribeMap();
                foreach (var index in TribeFields.Open)
                    if (FieldStore.Load(database, map[index] = new(index, map.People, DateTimeOffset.UnixEpoch)) is false)
                        Assert.Fail($"field {index} is gone");
                foreach (var player in _players) Check(map, desk.Find(player.UserId!)!.Player, $"after life {life}");
                ChangeSides(desk, desk.Find(_players[_chance.Next(Players)].UserId!)!.Player);
                return 0;
            }));
        }
        output.WriteLine($"{_lives} lives, {_commands} commands");
        await server.Start();
    }

    /// <summary>The map hears of it when it opens, and sends home whoever guards a former mate.</summary>
    static void ChangeSides(Desk desk, User player)
    {
        var next = desk.Find<Tribe>(_tribes[player.TribeId == _tribes[0] ? 1 : 0])!;
        desk.Find<Tribe>(player.TribeId!)!.Remove(player.Id);
        next.Add(player, TribeRole.Builder, DateTimeOffset.UnixEpoch);
    }

    async Task Open(Func<Database, Archive, Task> work)
    {
        var database = new Database(server.DataFile);
        await work(database, new Archive(database));
        await database.DisposeAsync();
    }

    /// <summary>A line may break on a busy machine too, and the game comes back.</summary>
    async Task Play(TestPlayer player, Random chance)
    {
        while (!_isOver) await PlayUntilTheLineBreaks(player, chance);
    }

    /// <summary>Sends creatures out, home, to guard and back.</summary>
    async Task PlayUntilTheLineBreaks(TestPlayer player, Random chance)
    {
        FieldGuest? guest = null;
        try
        {
            guest = await FieldGuest.Join(server, player, FieldIndex);
            while (true)
            {
                var field = await guest.Ask<FieldDetails>(HubMethod.GetFieldDetailsAsync);
                var home = field.Components!.OfType<PlayerBaseComponentData>()
                    .First(home => field.Entities!.Exists(entity => entity.EntityId == home.EntityId && entity.UserId == player.UserId));
                var place = field.Entities!.Find(entity => entity.EntityId == home.EntityId)!.Position;
                var mate = field.Components!.OfType<PlayerBaseComponentData>()
                    .ElementAt(chance.Next(field.Components!.OfType<PlayerBaseComponentData>().Count()));
                foreach (var group in field.Components!.OfType<UnitGroupComponentData>()
                    .Where(group => field.Entities!.Exists(entity => entity.EntityId == group.EntityId && entity.UserId == player.UserId)))
                    await Do(new RecallCommandWrapper { Command = new() { EntityId = group.EntityId } });
                if (chance.Next(4) == 0) await Do(new MovePlayerBaseCommandWrapper { Command = new() { Position = new(chance.Next(100), chance.Next(100)) } });
                for (var i = 0; i < 3; i++) await Do(new SpawnCommandWrapper { Command = new() { Position = place, UnitIds = [chance.Next(1, Herd + 1)] } });
                await Do(new AddUnitBaseCommandWrapper
                {
                    Command = new() { TargetBaseEntityId = (chance.Next(2) == 0 ? mate : home).EntityId, UnitIds = [chance.Next(1, Herd + 1)] },
                });
                foreach (var guard in home.DefenceUnitEntityIds!)
                    await Do(new RemoveUnitBaseCommandWrapper { Command = new() { TargetBaseEntityId = home.EntityId, TargetEntityId = guard } });
            }
        }
        catch (Exception end) when (end is RpcException or IOException or InvalidOperationException or TimeoutException)
        {
            // The server has died, or is slow.
        }
        if (guest is not null) await guest.DisposeAsync();

        async Task Do(CommandUnion command)
        {
            await guest.Do(command);
            Interlocked.Increment(ref _commands);
        }
    }

    static void Check(TribeMap map, User player, string when)
    {
        var things = map.Fields.SelectMany(field => field.Things).Where(thing => thing.Owner == player.Id).ToList();
        var guards = things.Select(thing => thing.Notes.Creature?.Id).OfType<int>().ToList();
        var away = things.Select(thing => thing.Kind).OfType<UnitGroupComponentData>().SelectMany(group => group.UnitIds!).Order().ToList();
        Assert.Equal(Enumerable.Range(1, Herd), player.UnitDatas.Concat(player.DeadUnitDatas).Select(unit => unit.Id).Concat(guards).Order());
        Assert.Equal(player.UserField.UnitGroupIds.Order(), away);
        Assert.True(things.Count(thing => thing.Kind is PlayerBaseComponentData) <= 1, $"two bases {when}");
    }
}
