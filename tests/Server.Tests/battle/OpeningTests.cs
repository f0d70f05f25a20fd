using Microsoft.Extensions.Logging.Abstractions;

namespace Server.Tests;

/// <summary>The tribe map opens after something has happened at home, or to its file.</summary>
[Collection(nameof(TimeManager))]
public sealed class OpeningTests : IAsyncLifetime
{
    const int FieldIndex = 3;

    readonly TestClock _clock = new();
    readonly string _folder = TemporaryFolder.Make();
    Database _database = null!;
    Archive _archive = null!;
    BattleServer? _battle;
    readonly List<HubSession> _sessions = [];

    string File => Path.Combine(_folder, "game.db");

    public async Task InitializeAsync()
    {
        _ = new Workshop();
        Open();
        await Settings.TokenKey(_database);
        await _archive.Change(desk =>
        {
            foreach (var name in new[] { "ada", "ben", "cyr" })
            {
                var player = new PlayerDocument(NewPlayers.Make(name, name, new Envelope(name, "1.0", "device", "identity", 0, null, new Body([]))), name);
                player.Player.UnitDatas = [.. Enumerable.Range(1, 9)
                    .Select(id => new UnitInfo { Id = id, Growth = null, Status = new() { Hp = 900, Damage = 90, Speed = 149 } })];
                desk.Add(player);
            }
            var now = TimeManager.CurrentTime;
            // Always the same neighbours.
            desk.Add("", new World { Seed = 1, Begun = now });
            PlayedTribes.BringUpToNow(desk, now);
            var taken = desk.All<Tribe>().SelectMany(tribe => tribe.Members.Keys).ToHashSet();
            var free = new Queue<Neighbour>(Neighbours.All(World.Of(desk), now).Where(neighbour => !taken.Contains(neighbour.Player.Id)));
            foreach (var (id, members) in new[] { ("ferns", new[] { "ada", "ben" }), ("stones", ["cyr"]) })
            {
                var tribe = new Tribe { Data = new() { Id = id, Name = id, Tag = id, Master = members[0] } };
                foreach (var member in members)
                    tribe.Add(desk.Find(member)!.Player, member == members[0] ? Game.TribeRole.Master : Game.TribeRole.Builder, now);
                tribe.Add(free.Dequeue().Player, Game.TribeRole.Normal, now);
                desk.Add(id, tribe);
            }
            return 0;
        });
    }

    void Open() => _archive = new(_database = new(File));

    public async Task DisposeAsync()
    {
        await End();
        await _database.DisposeAsync();
        _clock.Dispose();
    }

    async Task End()
    {
        if (_battle is not null) await _battle.DisposeAsync();
        _battle = null;
    }

    /// <summary>What the map says, opened anew if nobody was there.</summary>
    Task<T> Look<T>(Func<TribeMap, T> question) => (_battle ??= new(_database, _archive, NullLogger.Instance)).Ask(question);

    async Task<HubSession> Come(string player)
    {
        await Look(_ => 0);
        var session = new HubSession(_battle!, player, FieldIndex);
        await _battle!.Enter(session);
        await _battle.Join(session);
        _sessions.Add(session);
        return session;
    }

    async Task Do(string player, Func<Field, CommandUnion> command)
    {
        var session = await Come(player);
        await _battle!.Do(session, await Look(map => command(map[FieldIndex])));
    }

    static AddUnitBaseCommandWrapper Guard(Field field, string whose, int unit) =>
        new() { Command = new() { TargetBaseEntityId = field.Bases[whose].Id, UnitIds = [unit] } };

    static string SideOf(TribeMap map, string player) => map[FieldIndex].Bases[player].Tribe;

    Task<int> Leave(string player) => _archive.Change(desk =>
    {
        Belonging.Leave(desk, desk.Find(player)?.Player ?? Belonging.FindUser(desk, player, TimeManager.CurrentTime)!, MemberEvent.Left,
            TimeManager.CurrentTime);
        return 0;
    });

    /// <summary>Everybody lives on one field, and the tribe of Ada has land there. Says which neighbour belongs to it.</summary>
    async Task<string> Settle()
    {
        foreach (var player in new[] { "ada", "ben", "cyr" }) await Come(player);
        await Do("ada", field => Guard(field, "ben", 1));
        await Do("ben", field => Guard(field, "ada", 2));
        await Do("ben", field => new SpawnCommandWrapper { Command = new() { Position = field.Bases["ben"].Place, UnitIds = [3] } });
        await Do("cyr", field => Guard(field, "cyr", 4));
        var mate = await Look(map => map.People.FindClan("ferns")!.Members[0]);
        await Look(map =>
        {
            var field = map[FieldIndex];
            var place = PlayerBases.FindPlace(field)!.Value;
            Land.SetHolder(field, place, "ferns");
            Structures.Build(field, TribeStructureType.StructureWarehouse, "ada", "ferns", place);
            return PlayerBases.Found(field, mate, PlayerBases.FindPlace(field)!.Value);
        });
        // Whatever comes next takes it along into the file.
        await Come("ada");
        return mate;
    }

    Task<List<int>> Herd(string player) => _archive.Change(desk => desk.Find(player)!.Player.UnitDatas.Select(unit => unit.Id).Order().ToList());

    [Fact]
    public async Task Whoever_left_or_joined_while_the_map_was_closed_stands_on_the_right_side()
    {
        var mate = await Settle();
        Assert.Equal(("ferns", "ferns", "ferns"), await Look(map => (SideOf(map, "ada"), SideOf(map, "ben"), SideOf(map, mate))));
        Assert.Equal([2, 3, 4, 5, 6, 7, 8, 9], await Herd("ada"));
        await End();

        await Leave("ben");
        await _archive.Change(desk =>
        {
            desk.Find<Tribe>("ferns")!.Remove(mate);
            Belonging.Leave(desk, desk.Find("cyr")!.Player, MemberEvent.Left, TimeManager.CurrentTime);
            Belonging.Join(desk, desk.Find<Tribe>("ferns")!, desk.Find("cyr")!.Player, TimeManager.CurrentTime);
            return 0;
        });
        Assert.Equal(("ferns", "", "", "ferns"), await Look(map => (SideOf(map, "ada"), SideOf(map, "ben"), SideOf(map, mate), SideOf(map, "cyr"))));
        // They would be enemies under one roof.
        Assert.Equal(0, await Look(map => map[FieldIndex].Things.Count(thing => thing.IsDefender && thing.Owner is "ada" or "ben")));
        Assert.Equal((9, 9), ((await Herd("ada")).Count, (await Herd("ben")).Count));
        Assert.Equal("", await Look(map => map[FieldIndex].Things.First(thing => thing.Kind is UnitGroupComponentData && thing.Owner == "ben").Tribe));
    }

    [Fact]
    public async Task What_was_put_on_or_bought_while_the_map_was_closed_counts_there()
    {
        const int Look = 80;
        await Settle();
        await End();
        await _archive.Change(desk =>
        {
            var ben = desk.Find("ben")!.Player;
            ben.HomeSkin.HomeSkins.Add(new(Look, null));
            ben.HomeSkin.Slots[HomeSkinType.egg] = Look;
            ben.Vip = new() { Level = 1, UntilTime = TimeManager.CurrentTime.AddDays(1) };
            return 0;
        });
        var (look, group) = await this.Look(map =>
            (((PlayerBaseComponentData)map[FieldIndex].Bases["ben"].Kind).EggSkin,
                map[FieldIndex].Things.First(thing => thing.Kind is UnitGroupComponentData && thing.Owner == "ben")));
        Assert.Equal((Look, 1), (look, group.Status!.VipBuffs!.Count));
    }

    [Fact]
    public async Task Of_a_tribe_or_a_player_who_is_gone_nothing_stays()
    {
        await Settle();
        await End();
        await _archive.Change(desk =>
        {
            desk.Remove<Tribe>("ferns");
            foreach (var player in new[] { "ada", "ben" }) desk.Find(player)!.Player.TribeId = "";
            return 0;
        });
        await _database.Write(sql => Players.Delete(sql, "cyr"));
        var (warehouses, land, cyr) =
            await Look(map => (map[FieldIndex].Warehouses.ContainsKey("ferns"), Land.Of(map[FieldIndex], "ferns").Count,
                map[FieldIndex].Things.Count(thing => thing.Owner == "cyr")));
        Assert.Equal((false, 0, 0), (warehouses, land, cyr));
    }

    /// <summary>Records are read first and the map is there a moment later.</summary>
    [Fact]
    public async Task News_that_comes_while_the_map_opens_is_heard()
    {
        await Settle();
        await End();
        Task? leaving = null;
        _archive.Stored += _ => leaving ??= Leave("ben");
        await Look(_ => 0);
        await leaving!;
        Assert.Equal("", await Look(map => SideOf(map, "ben")));
    }

    [Fact]
    public async Task Whoever_comes_for_the_first_time_begins_among_people()
    {
        await Come("cyr");
        Assert.InRange(await Look(map => map[FieldIndex].Warehouses.Values.Single().Place.DistanceTo(map[FieldIndex].Bases["cyr"].Place)), 15, 25);
        Assert.Equal(FieldIndex, await Look(map => FirstBases.FindField(map, "").Index));
        await Come("ada");
        Assert.InRange(await Look(map => map[FieldIndex].Bases["ada"].Place.DistanceTo(map[FieldIndex].Bases["cyr"].Place)), 1, 5);
        await Look(map => Structures.Build(map[FieldIndex], TribeStructureType.StructureWarehouse, "ada", "ferns", PlayerBases.FindPlace(map[FieldIndex])!.Value));
        await Come("ben");
        Assert.InRange(await Look(map => map[FieldIndex].Warehouses["ferns"].Place.DistanceTo(map[FieldIndex].Bases["ben"].Place)), 1, 5);
    }

    [Fact]
    public async Task Neighbours_raid_those_who_are_there_and_spare_those_who_are_not()
    {
        Task<string> Look() => this.Look(map =>
        {
            var buildings = map[FieldIndex].Things.Where(thing => thing.Structure is not null && thing.Side == "ferns");
            return string.Join(',', buildings.Select(thing => $"{thing.Place} {thing.Hp}"));
        });
        await Settle();
        var before = await Look();
        foreach (var session in _sessions) await _battle!.Leave(session);
        _clock.Advance(TimeSpan.FromDays(4));
        await Come("ada");
        Assert.Equal(before, await Look());
        for (var hour = 0; hour < 14 * 24 && await Look() == before; hour++)
        {
            _clock.Advance(TimeSpan.FromHours(1));
            await _battle!.Tick();
        }
        Assert.NotEqual(before, await Look());
    }

    [Fact]
    public async Task Mates_read_that_somebody_on_the_map_is_here()
    {
        await Come("ada");
        await _battle!.Leave(await Come("ben"));
        _clock.Advance(TimeSpan.FromMinutes(4));
        await _battle.Tick();
        var mates = await _archive.Change(desk => desk.Find<Tribe>("ferns")!.Members);
        Assert.Equal((0, 4), (Away("ada"), Away("ben")));

        int Away(string mate) => (int)(TimeManager.CurrentTime - mates[mate].LastActiveDate).TotalMinutes;
    }

    [Fact]
    public async Task A_guard_comes_home_from_former_mates_also_when_nobody_is_on_the_map()
    {
        await Settle();
        foreach (var session in _sessions) await _battle!.Leave(session);
        Assert.Equal(8, (await Herd("ada")).Count);
        await Leave("ben");
        await _battle!.Tick();
        Assert.Equal((9, 9), ((await Herd("ada")).Count, (await Herd("ben")).Count));
    }

    /// <summary>Once they were stored at different times, and a copy is older than what stands beside it.</summary>
    [Fact]
    public async Task What_belongs_together_and_disagrees_is_put_right()
    {
        await Settle();
        var guard = await Look(map =>
        {
            var field = map[FieldIndex];
            var node = field.Things.First(thing => thing.Kind is GatheringNodeComponentData);
            ((GatheringNodeComponentData)node.Kind).ActiveGatherings!.Add(new() { EntityId = 9999, UserId = "ben" });
            field.Changes.Keep(node);
            field.Remove(field.Things.First(thing => thing.Kind is UnitGroupComponentData && thing.Owner == "ben"));
            var guard = PlayerBases.GuardsOf(field, field.Bases["ada"])[0];
            field.Move(guard, PlayerBases.FindPlace(field)!.Value);
            return guard.Id;
        });
        await End();
        Assert.Equal((0, true), await Look(map =>
        {
            var field = map[FieldIndex];
            var gatherings = field.Things.Select(thing => thing.Kind).OfType<GatheringNodeComponentData>().SelectMany(node => node.ActiveGatherings!);
            return (gatherings.Count(gathering => gathering.EntityId == 9999), field.Find(guard)!.Place == field.Bases["ada"].Place);
        }));
        Assert.Empty(await _archive.Change(desk => desk.Find("ben")!.Player.UserField.UnitGroupIds));
    }

    /// <summary>Somebody looked at Ben's record before he left, and is done only afterwards.</summary>
    [Fact]
    public async Task Old_news_changes_nothing()
    {
        await Settle();
        using var hasRead = new SemaphoreSlim(0);
        using var mayGoOn = new SemaphoreSlim(0);
        var looking = Task.Run(() => _archive.Change(desk =>
        {
            var tribe = desk.Find("ben")!.Player.TribeId;
            hasRead.Release();
            mayGoOn.Wait();
            return tribe;
        }));
        await hasRead.WaitAsync();
        await Leave("ben");
        mayGoOn.Release();
        Assert.Equal("ferns", await looking);
        Assert.Equal("", await Look(map => SideOf(map, "ben")));
    }

    /// <summary>The server was killed, and something in its file is not what it was.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task One_damaged_thing_closes_no_field(bool hasCopy)
    {
        await Settle();
        await End();
        if (hasCopy) _database.Copy();
        var rows = _database.Read(sql => sql.All("SELECT id FROM field WHERE field = $1 ORDER BY id", row => row.GetInt32(0), FieldIndex));
        var before = await Look(map => map[FieldIndex].Things.Count);
        await End();
        await _database.Write(sql => sql.Execute("UPDATE field SET notes = replace(notes, '{', '[') WHERE field = $1 AND id IN ($2, $3, $4, $5)",
            FieldIndex, rows[0], rows[1], rows[2], rows[^1]));
        await _database.Write(sql => sql.Execute("UPDATE shared SET document = replace(document, '{', '[') WHERE kind = 'Tribe' AND id = 'stones'"));
        await Kill();
        Open();
        var (after, tribes) = await Look(map => (map[FieldIndex].Things.Count, map.People.Clans.Count(clan => clan.Id == "stones")));
        if (hasCopy) Assert.Equal((before, 1), (after, tribes));
        else Assert.InRange(after, before / 2, before);
        Assert.True(await Look(map => Field.IsSet(map[FieldIndex].Ground, PlayedLife.Round)));
        // The next copy is one of what is there now.
        _database.Copy();
        Assert.True(System.IO.File.Exists(File + ".copy"));
    }

    /// <summary>It cannot be moved any further when the field catches up.</summary>
    [Fact]
    public async Task A_booking_for_the_end_of_time_closes_no_field()
    {
        await Settle();
        var straw = await Look(map =>
        {
            var field = map[FieldIndex];
            var straw = Structures.Build(field, TribeStructureType.StructureScarecrow, "ada", "ferns", PlayerBases.FindPlace(field)!.Value);
            Scarecrows.Book(field, straw, new(9999, 12, 31, 0, 0, 0, TimeSpan.Zero));
            return straw.Id;
        });
        await Come("ada");
        await End();
        _clock.Advance(TimeSpan.FromDays(40));
        Assert.NotNull(await Look(map => map[FieldIndex].Find(straw)));
    }

    // --- What goes wrong while it is open

    [Fact]
    public async Task After_an_order_that_goes_wrong_everybody_comes_back_to_what_was_stored()
    {
        await Settle();
        // Whoever looks at half a tower fails, when the group is on the map already.
        var tower = await Look(map =>
        {
            var tower = map[FieldIndex].Make(new AlarmTowerComponentData(), "", "", PlayerBases.FindPlace(map[FieldIndex])!.Value);
            map[FieldIndex].Add(tower);
            return tower.Id;
        });
        var (ben, cyr) = (await FieldLine.Join(_battle!, "ben", FieldIndex), await FieldLine.Join(_battle!, "cyr", FieldIndex));
        await Spawn();
        await ben.Look();
        Assert.Equal((true, true, (0, 0)), (ben.IsOver, cyr.IsOver, await Count()));

        await Look(map =>
        {
            map[FieldIndex].Remove(map[FieldIndex].Find(tower)!);
            return 0;
        });
        cyr = await FieldLine.Join(_battle!, "cyr", FieldIndex);
        await Spawn();
        Assert.Equal((false, (1, 1)), (cyr.IsOver, await Count()));
        await cyr.Leave();

        async Task Spawn()
        {
            var home = await Look(map => map[FieldIndex].Bases["cyr"].Place);
            Assert.Null(await cyr.Do(new SpawnCommandWrapper { Command = new() { Position = home, UnitIds = [5] } }));
        }

        Task<(int OnTheMap, int Away)> Count() => Look(map => (
            map[FieldIndex].Things.Count(thing => thing.Kind is UnitGroupComponentData && thing.Owner == "cyr"),
            _archive.Players.Find("cyr")!.Player.UserField.UnitGroupIds.Count));
    }

    [Fact]
    public async Task An_alarm_that_goes_wrong_ends_alone()
    {
        await Settle();
        var rings = new List<string>();
        await Look(map =>
        {
            foreach (var name in new[] { "one", "two", "three" })
                map[FieldIndex].Set(map[FieldIndex].Bases["ada"], new Alarm(name, (_, _) =>
                {
                    rings.Add(name);
                    if (name == "two") throw new InvalidOperationException("broken");
                }), TimeSpan.FromSeconds(1));
            return 0;
        });
        var session = _sessions[^1];
        _clock.Advance(TimeSpan.FromSeconds(2));
        await _battle!.Tick();
        Assert.Equal(("one two three", true), (string.Join(' ', rings), session.HasJoined));
    }

    [Fact]
    public async Task No_flipped_bit_closes_the_map()
    {
        const int Bits = 24;
        await Settle();
        await End();
        _database.Copy();
        var things = await Look(map => map[FieldIndex].Things.Count);
        await End();
        await Kill();
        var (sound, copy) = (System.IO.File.ReadAllBytes(File), System.IO.File.ReadAllBytes(File + ".copy"));
        for (var i = 0; i < Bits; i++)
        {
            foreach (var rest in Directory.GetFiles(_folder, "game.db*")) System.IO.File.Delete(rest);
            var bytes = (byte[])sound.Clone();
            bytes[(int)((i + 0.5) / Bits * bytes.Length)] ^= (byte)(1 << i % 8);
            System.IO.File.WriteAllBytes(File, bytes);
            System.IO.File.WriteAllBytes(File + ".copy", copy);
            Open();
            Assert.Equal((i, things, 8), (i, await Look(map => map[FieldIndex].Things.Count), (await Herd("cyr")).Count));
            await End();
            await _database.DisposeAsync();
        }
        Open();
    }

    /// <summary>Nothing of it reaches the copy, as after the end of a process.</summary>
    async Task Kill()
    {
        var left = Path.Combine(_folder, "left");
        Directory.CreateDirectory(left);
        _database.Read(sql => sql.Execute("PRAGMA wal_checkpoint(TRUNCATE)"));
        System.IO.File.Copy(File, Path.Combine(left, "game.db"));
        var copy = System.IO.File.Exists(File + ".copy") ? System.IO.File.ReadAllBytes(File + ".copy") : null;
        await _database.DisposeAsync();
        System.IO.File.Delete(File + ".seal");
        System.IO.File.Copy(Path.Combine(left, "game.db"), File, overwrite: true);
        if (copy is null) System.IO.File.Delete(File + ".copy");
        else System.IO.File.WriteAllBytes(File + ".copy", copy);
    }

    [Fact]
    public async Task A_clock_that_is_put_right_stops_nobody()
    {
        _clock.Advance(TimeSpan.FromDays(365));
        await Settle();
        await Look(map =>
        {
            PlayerBases.SetBubble(map[FieldIndex], map[FieldIndex].Bases["ada"], TimeManager.CurrentTime.AddHours(8));
            return 0;
        });
        _clock.Advance(TimeSpan.FromDays(-365));
        await Come("ada");
        var (now, bubble) = await Look(map => (map[FieldIndex].Now, ((PlayerBaseComponentData)map[FieldIndex].Bases["ada"].Kind).UntilBubbleTime));
        Assert.InRange(now, TimeManager.CurrentTime.AddMinutes(-1), TimeManager.CurrentTime);
        Assert.InRange(bubble!.Value, TimeManager.CurrentTime.AddHours(7), TimeManager.CurrentTime.AddHours(8));
    }
}
