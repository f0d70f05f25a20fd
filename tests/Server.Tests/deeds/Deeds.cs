using Newtonsoft.Json;

namespace Server.Tests;

/// <summary>Four players who do everything that moves creatures or changes who belongs where, sensible or not, in any order.</summary>
sealed class Deeds
{
    /// <summary>Decided at once, done later, maybe together with others.</summary>
    delegate Task Deed();

    sealed record Request(Actor Who, string Path, string Text, Guid Key);

    static readonly object _far = new { x = 10, y = 7.66, z = 6.43 };

    readonly Realm _realm;
    readonly Whims _whims;
    readonly Ideas _ideas;
    readonly Func<Actor, Deed>[] _all;
    readonly List<Request> _asked = [];
    readonly Queue<string> _log = [];
    Request? _last;

    /// <summary>So long nobody goes to the tribe map.</summary>
    int _night;

    public List<Actor> Actors { get; } = [.. new[] { "Ada", "Ben", "Cyr", "Dan" }.Select(name => new Actor(name))];

    /// <summary>A field has gone on with the last deed.</summary>
    public bool HasLived { get; private set; }

    public bool IsAnybodyOnMap => Actors.Exists(actor => actor.Line is { IsOver: false });

    /// <summary>The server was killed after the last deed.</summary>
    public bool HasDied { get; private set; }

    /// <summary>How often each was done, and how often refused.</summary>
    public SortedDictionary<string, (int Done, int Refused)> Counts { get; } = [];

    public Deeds(Realm realm, int seed)
    {
        (_realm, _whims) = (realm, new(seed));
        _ideas = new(_whims);
        (int Weight, Func<Actor, Deed> Choose)[] all =
            [(4, Order), (1, Keep), (1, Breed), (1, Travel), (1, Collect), (1, Belong), (1, _ => Wait()), (1, _ => Wait())];
        _all = [.. all.SelectMany(deed => Enumerable.Repeat(deed.Choose, 10 * deed.Weight)), Enter, Enter, Leave, Again, Again, Delete];
    }

    User Me(Actor who) => _realm.Find(who.Id)!.Player;

    // --- One after the other

    public async Task Begin()
    {
        // Always the same neighbours.
        await _realm.Archive.Change(desk =>
        {
            desk.Add("", new World { Seed = 1, Begun = TimeManager.CurrentTime });
            return 0;
        });
        foreach (var actor in Actors) await Arrive(actor);
        foreach (var (leader, mate) in new[] { (Actors[0], Actors[1]), (Actors[2], Actors[3]) })
        {
            await Ask(leader, "tribe/create", new { data = new { Name = $"{leader}s", Tag = $"{leader}" } })();
            await Ask(mate, "tribe/enter", new { id = Me(leader).TribeId })();
        }
    }

    /// <summary>One deed, or some at the same moment.</summary>
    public async Task Act()
    {
        (HasLived, HasDied) = (false, false);
        _asked.Clear();
        if (_whims.OneIn(10)) await Feed(_whims.Pick(Actors));
        var deeds = _whims.Some(Actors, _whims.OneIn(4) ? 2 + _whims.Next(Actors.Count - 1) : 1).Select(who => _whims.Pick(_all)(who)).ToList();
        await Task.WhenAll(deeds.Select(deed => deed()));
        if (_night > 0) _night--;
        else if (_whims.OneIn(80)) await End();
    }

    /// <summary>The server dies, or everybody just goes home. Life at home goes on.</summary>
    async Task End()
    {
        if (_whims.OneIn(2)) foreach (var actor in Actors) await Leave(actor)();
        else Kill();
        _night = _whims.Next(30);
        Note($"a night of {_night} deeds");
    }

    async Task Arrive(Actor who)
    {
        (who.Id, who.Identity) = ("", (await _realm.Identities.AddGuest()).Id);
        await Ask(who, "user/sign-up", new { username = $"{who}", authInfo = new { } })();
        who.Id = _realm.Archive.Players.FindOf(who.Identity)!.Player.Id;
        await _realm.Archive.Change(desk =>
        {
            var player = desk.Find(who.Id)!.Player;
            (player.CreatedDate, player.TutorialCount, player.Record.BestLevel) = (TimeManager.CurrentTime.AddDays(-30), Define.TutorialEndCount[1], 300);
            return 0;
        });
        await Feed(who);
    }

    /// <summary>Nobody runs out of anything or has to wait for a tribe, and new ones grow up where old ones fall.</summary>
    Task<int> Feed(Actor who) => _realm.Archive.Change(desk =>
    {
        var document = desk.Find(who.Id)!;
        var player = document.Player;
        foreach (var item in Enum.GetValues<Define.ItemType>().Except(Ledger.Gathered)) player.Inventory[item] = 10_000;
        (player.Food, player.TribeDisbandDate, document.Notes.LeftTribe) = (100_000, null, default);
        while (player.UnitDatas.Count(unit => unit.IsGrowthCompleted) < 10 && Herd.HasRoom(player))
        {
            var level = _whims.Pick(60, 200, 400, 3000);
            player.UnitDatas.Add(new() { Id = ++player.UnitCounter, Growth = null, Status = new() { Hp = 4 * level, Damage = level / 3, Speed = level / 3 } });
        }
        if (Belonging.TribeOf(desk, player) is not { } tribe) return 0;
        foreach (var item in Enum.GetValues<TribeItemType>()) tribe.Data.Inventory[item] = 10_000;
        if (tribe.Data.GetMine(player) is { Role: not TribeRole.Master } mine) mine.Role = TribeRole.SubMaster;
        return 0;
    });

    /// <summary>Whoever was let go, the dead who were not woken up in time, and eggs that hatched.</summary>
    public bool MayGo(int id, string where) => _asked.Exists(asked => asked.Path switch
    {
        "user/character-remove" => JObject.Parse(asked.Text)["Body"]!["ids"]!.Values<int>().Contains(id),
        "user/egg-hatch" or "user/use-golden-hammer" => (int)JObject.Parse(asked.Text)["Body"]!["id"]! == -id,
        "user/sign-in" => where == "tomb",
        _ => false,
    });

    // --- What is told afterwards

    public string Log => string.Join('\n', _log);

    void Note(string text)
    {
        lock (_log)
        {
            _log.Enqueue($"{TimeManager.CurrentTime:HH:mm:ss} {text}");
            if (_log.Count > 60) _log.Dequeue();
        }
    }

    void Count(string what, bool isDone)
    {
        lock (Counts)
        {
            var (done, refused) = Counts.GetValueOrDefault(what);
            Counts[what] = isDone ? (done + 1, refused) : (done, refused + 1);
        }
    }

    // --- Requests from home

    Deed Ask(Actor who, string path, object? body = null)
    {
        var text = JsonConvert.SerializeObject(new
        {
            UserId = who.Id, Version = "1.0", DeviceId = "device", AuthToken = who.Identity, DataVersionCheckSum = 0,
            TribeId = who.Id == "" ? null : Me(who).TribeId, Body = body ?? new { },
        });
        return Send(_last = new(who, path, text, Guid.NewGuid()));
    }

    Deed Send(Request request) => async () =>
    {
        lock (_asked) _asked.Add(request);
        var answer = await _realm.Ask(request.Who.Identity, request.Path, request.Text, request.Key);
        Count(request.Path, (int)answer.Status == 200);
        Note($"{request.Who} {request.Path} {request.Text[request.Text.IndexOf("\"Body\"", StringComparison.Ordinal)..]} {(answer.Text.Length > 200 ? answer.Status : answer)}");
    };

    /// <summary>The answer was lost on its way, so the game asks once more.</summary>
    Deed Again(Actor who) => _last is { } last ? Send(last) : Wait();

    Deed Keep(Actor who)
    {
        var me = Me(who);
        return _whims.Next(6) switch
        {
            0 => Ask(who, "user/character-freeze", new { id = new[] { _whims.Creature(me) }, pos = new[] { _whims.Next(5) } }),
            1 when _whims.PickOrNone(me.IceUnitDatas.Index().Where(place => place.Item is not null)) is { Item: { } iced } place =>
                Ask(who, "user/character-melt", new { id = new[] { iced.Id }, pos = new[] { place.Index } }),
            2 => Ask(who, "user/character-remove", new { ids = new[] { _whims.Creature(me), _whims.Creature(me) } }),
            3 => Ask(who, _whims.Pick("user/character-revive-all", "user/character-revive-all-goldticket"),
                new { ids = me.DeadUnitDatas.Select(unit => unit.Id) }),
            4 when _whims.PickOrNone(me.DeadUnitDatas) is { } dead => Ask(who, "user/character-revive", new { id = dead.Id, type = _whims.Next(2) }),
            5 when _whims.OneIn(3) => Ask(who, "user/sign-in", new { lastSessionTime = 0, language = "English" }),
            _ => Ask(who, _whims.Pick("user/resume-game", "user/refresh", "tribe/sync-userfield")),
        };
    }

    Deed Breed(Actor who)
    {
        var me = Me(who);
        var laid = me.NestDatas.Where(nest => nest.EggStatus is not null).Select(nest => nest.Id).ToList();
        return _whims.Next(6) switch
        {
            0 or 1 when _whims.PickOrNone(me.EggDatas) is { } egg =>
                Ask(who, _whims.Pick("user/egg-hatch", "user/use-golden-hammer"), new { id = egg.Id, log = "" }),
            2 => Ask(who, "user/nest-add", new { pos = _whims.Next(12), reward = false, useTicket = true }),
            3 or 4 => Ask(who, "user/nest-set",
                new { nestInfo = new[] { new { Item1 = _whims.Pick(me.NestDatas).Id, Item2 = _whims.Creature(me), Item3 = _whims.Creature(me) } } }),
            _ => Ask(who, "user/egg-save", new { ids = laid, log = laid.Select(_ => "") }),
        };
    }

    Deed Travel(Actor who)
    {
        var me = Me(who);
        var units = Enumerable.Range(0, 1 + _whims.Next(3)).Select(_ => _whims.Creature(me)).Distinct();
        return _whims.Next(8) switch
        {
            0 => Ask(who, "user/hunt-start", new { units, targetIndex = _whims.Next(4), pos = _far }),
            1 => Ask(who, "user/loot-start", new { units, target = _whims.Next(3) }),
            2 => Ask(who, "user/raid-start", new { units }),
            3 when _whims.PickOrNone(me.Map.HuntingData) is { } hunt =>
                Ask(who, _whims.Pick("user/hunt-battle", "user/hunt-cancel"), new { id = hunt.GroupId, pos = _far }),
            4 or 5 when _whims.PickOrNone(me.Map.LootingData) is { } loot =>
                Ask(who, _whims.Pick("user/loot-battle", "user/loot-finish", "user/loot-finish", "user/loot-cancel", "user/loot-fastmove"),
                    new { id = loot.GroupId, pos = _far, log = "" }),
            6 when me.Map.RaidData is not null =>
                Ask(who, _whims.Pick("user/raid-battle", "user/raid-finish", "user/raid-finish", "user/raid-cancel"), new { pos = _far, Log = "" }),
            _ => Ask(who, "user/field-refresh"),
        };
    }

    Deed Collect(Actor who)
    {
        int[] kinds = [(int)FieldInboxType.Personal_Gathering_Reward, (int)FieldInboxType.Personal_NPC_Reward];
        return _whims.Next(5) switch
        {
            0 when _whims.PickOrNone(Me(who).FieldInboxMessages) is { } report =>
                Ask(who, _whims.Pick("user/field-inbox-claim", "user/field-inbox-read", "user/field-inbox-delete"), new { id = report.InboxId }),
            1 => Ask(who, _whims.Pick("user/field-inbox-claim-all", "user/field-inbox-delete-all"), new { filter = kinds }),
            2 => Ask(who, _whims.Pick("tribe/tribe-inbox-claim-all", "tribe/tribe-inbox-delete-all")),
            3 => Ask(who, "user/mailbox-claim-all"),
            _ => Ask(who, "user/mailbox-field-claim-all"),
        };
    }

    // --- Belonging

    Deed Belong(Actor who)
    {
        var tribes = Actors.Select(actor => Me(actor).TribeId).Where(id => id is { Length: > 0 }).Distinct().ToList();
        var (mate, tribe, name) = (_whims.Pick(Actors), _whims.PickOrNone(tribes) ?? "none", $"T{_whims.Next(1000)}");
        return _whims.Next(12) switch
        {
            0 or 1 when tribes.Count < 2 =>
                Ask(who, "tribe/create", new { data = new { Name = name, Tag = name, RecruitCondition = new { IsInstantJoin = _whims.Next(2) } } }),
            2 => Ask(who, "tribe/apply", new { id = tribe, text = "" }),
            3 => Ask(who, _whims.Pick("tribe/approve", "tribe/invite"), new { id = mate.Id }),
            4 => Ask(who, "tribe/leave"),
            5 => Ask(who, _whims.Pick("tribe/banish", "tribe/disband"), new { id = mate.Id }),
            6 => Ask(who, "tribe/transfer-leader", new { memberId = mate.Id }),
            _ => Ask(who, "tribe/enter", new { id = tribe }),
        };
    }

    Deed Delete(Actor who)
    {
        var (leave, delete) = (Leave(who), Ask(who, "user/account-delete-user", new { authToken = who.Identity }));
        return async () =>
        {
            await leave();
            await delete();
            await Arrive(who);
        };
    }

    // --- On the tribe map

    Deed Enter(Actor who)
    {
        if (_night > 0) return Belong(who);
        var field = 1 + _whims.Next(Realm.Places);
        return async () =>
        {
            await Leave(who)();
            who.Line = await FieldLine.Join(_realm.Battle, who.Id, field);
            await _realm.OpenMap();
            HasLived = true;
            Note($"{who} comes to field {field}");
        };
    }

    static Deed Leave(Actor who) => async () =>
    {
        if (who.Line is { IsOver: false } line) await line.Leave();
        who.Line = null;
    };

    Deed Order(Actor who)
    {
        if (who.Line is not { IsOver: false } line || _realm.Map is not { } map) return Enter(who);
        var command = Enumerable.Range(0, 10).Select(_ => _ideas.Think(Me(who), map, map[line.Field])).FirstOrDefault(idea => idea is not null);
        return command is null ? Wait() : async () =>
        {
            var refusal = await line.Do(command);
            Count($"{command.GetType().Name} {refusal}", refusal is null);
            Note($"{who} {Ideas.Describe(command)} {refusal}");
        };
    }

    // --- Time and its end

    Deed Wait()
    {
        var longest = _whims.Next(40) switch { 0 => 100_000, < 5 => 4000, < 15 => 600, _ => 60 };
        var time = TimeSpan.FromSeconds(_whims.Next(longest));
        // For a while the server also follows a field that everybody has left.
        var isFollowed = IsAnybodyOnMap || _whims.OneIn(2);
        return async () =>
        {
            _realm.Clock.Advance(time);
            Note($"{time} pass");
            HasLived = true;
            if (_realm.Map is not null && isFollowed) await _realm.Battle.Tick();
        };
    }

    void Kill()
    {
        _realm.Kill();
        foreach (var actor in Actors) actor.Line = null;
        HasDied = true;
        Note("the server dies");
    }
}
