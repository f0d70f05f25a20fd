using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// One field of the tribe map: its ground, its things, its clock. It goes from one thing that is due to the next, and knows
/// neither network nor database: what players are to hear and what must change in their records waits for whoever runs it.
/// </summary>
public sealed class Field
{
    /// <summary>Of a longer sleep only so much is made up for: nobody waits at the door while months pass.</summary>
    static readonly TimeSpan _longestSleep = TimeSpan.FromDays(28);

    readonly Dictionary<int, Thing> _things = [];
    readonly List<Thing>?[] _places = new List<Thing>?[PositionExtension.Size * PositionExtension.Size];
    readonly PriorityQueue<Action, (DateTimeOffset At, long Order)> _due = new();
    readonly Fences _fences;
    long _order;

    public Field(int index, People people, DateTimeOffset now)
    {
        (Index, People, Now) = (index, people, now);
        Chance = new Random(index * 104_729);
        Tiles = Terrain.Make(index);
        _fences = new(this);
    }

    public int Index { get; }
    public People People { get; }
    public DateTimeOffset Now { get; private set; }
    public Random Chance { get; set; }
    public TileInfo[] Tiles { get; }
    public Broadcasts Broadcasts { get; } = new();
    public FieldChanges Changes { get; } = new();

    /// <summary>What does not come as news of the field.</summary>
    public List<Letter> Letters { get; } = [];

    /// <summary>For those who are elsewhere in the game.</summary>
    public List<FieldInboxMessage> Reports { get; } = [];

    /// <summary>Tribes whose warehouse was torn down by others. The whole world hears of it.</summary>
    public List<string> Losses { get; } = [];

    /// <summary>Things have numbers that are never used again.</summary>
    public int LastId { get; set; }

    /// <summary>Holds the alarms and notes that belong to no single thing. Nobody sees it.</summary>
    public Thing Ground { get; private set; } = new(new EntityData(), new WallComponentData());

    public IReadOnlyCollection<Thing> Things => _things.Values;

    /// <summary>Player bases by owner.</summary>
    public Dictionary<string, Thing> Bases { get; } = [];

    /// <summary>By tribe.</summary>
    public Dictionary<string, Thing> Warehouses { get; } = [];

    /// <summary>Structures that look out for strangers.</summary>
    public HashSet<Thing> Lookouts { get; } = [];

    /// <summary>When each player was last here.</summary>
    public Dictionary<string, DateTimeOffset> Visits { get; } = [];

    /// <summary>When each player has called lately.</summary>
    public Dictionary<string, List<DateTimeOffset>> Pings { get; } = [];

    // --- Ground and things

    public TileInfo this[TilePosition place] => Tiles[place.Index];

    public Thing? Find(int id) => _things.GetValueOrDefault(id);

    public IReadOnlyList<Thing> At(TilePosition place) => _places[place.Index] ?? (IReadOnlyList<Thing>)[];

    public IEnumerable<Thing> GroupsAt(TilePosition place) => At(place).Where(thing => thing.IsGroup);

    /// <summary>A structure, base, node, boss or rune stone. A tile holds one at most.</summary>
    public Thing? BuildingAt(TilePosition place) => At(place).FirstOrDefault(thing => !thing.IsGroup);

    public Thing Make(ComponentData kind, string owner, string tribe, TilePosition place)
    {
        var id = ++LastId;
        kind.EntityId = id;
        Changes.Keep(Ground);
        return new Thing(new EntityData { EntityId = id, UserId = owner, TribeId = tribe, Position = place }, kind) { Notes = new() { Since = Now } };
    }

    public void Add(Thing thing)
    {
        _things.Add(thing.Id, thing);
        Place(thing);
        if (thing.Kind is PlayerBaseComponentData) Bases[thing.Owner] = thing;
        if (thing.Kind is WarehouseComponentData) Warehouses[thing.Tribe] = thing;
        if (thing.Kind is CatapultComponentData or AlarmTowerComponentData) Lookouts.Add(thing);
        Changes.Keep(thing);
    }

    public void Remove(Thing thing)
    {
        if (!_things.Remove(thing.Id)) return;
        _places[thing.Place.Index]!.Remove(thing);
        if (Bases.GetValueOrDefault(thing.Owner) == thing) Bases.Remove(thing.Owner);
        if (Warehouses.GetValueOrDefault(thing.Tribe) == thing) Warehouses.Remove(thing.Tribe);
        Lookouts.Remove(thing);
        thing.Notes.Alarms.Clear();
        Changes.Drop(thing);
    }

    void Place(Thing thing) => (_places[thing.Place.Index] ??= []).Add(thing);

    public void Move(Thing thing, TilePosition place)
    {
        _places[thing.Place.Index]!.Remove(thing);
        thing.Notes.Before = thing.Place;
        thing.Data.Position = place;
        Place(thing);
        thing.Notes.Since = Now;
        Changes.Stir(thing);
    }

    /// <summary>Takes back what was stored, with all its alarms.</summary>
    /// <param name="notes">Those of the ground; null when they are lost.</param>
    public void Restore(IEnumerable<Thing> things, ThingNotes? notes)
    {
        var now = notes?.Clock ?? Now;
        // A machine's clock that was ahead has been put right: nothing here may wait for that day.
        var skipped = now > Now ? Now - now : Now - now > _longestSleep ? Now - now - _longestSleep : TimeSpan.Zero;
        (Now, Ground) = (now, new(new EntityData(), new WallComponentData()) { Notes = notes ?? new() });
        LastId = Ground.Notes.LastId;
        foreach (var thing in things)
        {
            Add(thing);
            LastId = Math.Max(LastId, thing.Id);
        }
        if (skipped != TimeSpan.Zero) Skip(skipped);
        // Fights begin anew: their two sides may have been stored seconds apart.
        foreach (var thing in _things.Values) thing.Notes.Alarms.Remove(Duels.Blow.Name);
        foreach (var thing in _things.Values.Append(Ground))
            foreach (var (name, at) in thing.Notes.Alarms.ToList())
                if (Alarms.Find(name) is { } alarm) Await(thing, alarm, at);
                else thing.Notes.Alarms.Remove(name);
        Chance = new Random(Index * 104_729 + LastId);
        Changes.Clear();
        if (skipped != TimeSpan.Zero)
            foreach (var thing in _things.Values) Changes.Keep(thing);
        foreach (var place in _things.Values.Where(thing => thing.IsGroup).Select(thing => thing.Place).Distinct())
            After(TimeSpan.Zero, () => Places.Review(this, place));
    }

    void Skip(TimeSpan time)
    {
        Now += time;
        foreach (var thing in _things.Values.Append(Ground))
            foreach (var record in new object?[] { thing.Kind, thing.Structure, thing.Notes })
                if (record is not null) Times.Move(record, time);
    }

    // --- Time

    /// <summary>Lets everything happen that is due until then.</summary>
    public void Advance(DateTimeOffset until)
    {
        while (_due.TryPeek(out _, out var next) && next.At <= until)
        {
            var act = _due.Dequeue();
            if (next.At > Now) Now = next.At;
            Try(act);
        }
        if (until > Now) Now = until;
    }

    /// <summary>What nobody has ordered ends alone when it goes wrong. Else it would do so again whenever the map opens.</summary>
    public static void Try(Action act)
    {
        try
        {
            act();
        }
        // Without the file nothing can happen at all.
        catch (Exception fault) when (fault is not SqliteException)
        {
            DataLog.Error($"The tribe map goes on without what went wrong: {fault}");
        }
    }

    /// <summary>Forgotten when the server ends: only for what the players see.</summary>
    public void After(TimeSpan delay, Action act) => _due.Enqueue(act, (Now + delay, _order++));

    public void Set(Thing thing, Alarm alarm, DateTimeOffset at)
    {
        thing.Notes.Alarms[alarm.Name] = at;
        Await(thing, alarm, at);
        Changes.Stir(thing);
    }

    public void Set(Thing thing, Alarm alarm, TimeSpan delay) => Set(thing, alarm, Now + delay);

    public static bool IsSet(Thing thing, Alarm alarm) => thing.Notes.Alarms.ContainsKey(alarm.Name);

    public void Stop(Thing thing, Alarm alarm)
    {
        if (thing.Notes.Alarms.Remove(alarm.Name)) Changes.Stir(thing);
    }

    void Await(Thing thing, Alarm alarm, DateTimeOffset at) => _due.Enqueue(() =>
    {
        if (!thing.Notes.Alarms.TryGetValue(alarm.Name, out var set) || set != at) return;
        thing.Notes.Alarms.Remove(alarm.Name);
        alarm.Ring(this, thing);
    }, (at, _order++));

    // --- What others hear

    /// <param name="tribe">Null for everybody.</param>
    public void Say(BroadcastedMessageUnion message, string? tribe = null)
    {
        if (Broadcasts.IsHeard) _fences.Check(message, tribe);
        Broadcasts.Say(message, tribe, Now);
    }

    public void Tell<T>(string user, HubMethod method, T body) => Letters.Add(new(user, null, () => HubFrame.Write(null, method, body)));

    public void TellAll<T>(HubMethod method, T body) => Letters.Add(new(null, null, () => HubFrame.Write(null, method, body)));

    public void TellTribe<T>(string tribe, HubMethod method, T body) => Letters.Add(new(null, tribe, () => HubFrame.Write(null, method, body)));

    /// <summary>Everything that somebody who arrives now must know.</summary>
    public FieldDetails Show()
    {
        var players = _things.Values.Select(thing => thing.Owner).Where(id => id != "").Distinct().ToDictionary(id => id, ShowPlayer);
        var tribes = _things.Values.Select(thing => thing.Tribe).Concat(Tiles.Select(tile => tile.OccupyingTribeID!))
            .Concat(players.Values.Select(player => player.TribeId!))
            .Concat(_things.Values.Select(thing => (thing.Kind as PointTowerComponentData)?.OccupyingTribeId ?? ""));
        return new()
        {
            FieldIndex = Index,
            Tiles = Tiles,
            Entities = [.. _things.Values.Select(thing => thing.Data)],
            Components = [.. _things.Values.SelectMany(thing => thing.Components())],
            Players = players,
            Tribes = tribes.Distinct().Select(People.FindClan).OfType<Clan>().ToDictionary(clan => clan.Id, clan => clan.Info),
            LastBroadcastedId = Broadcasts.Last,
        };
    }

    public Player ShowPlayer(string id) => new() { UserId = id, TribeId = People.Find(id)?.Tribe ?? "", Name = People.Find(id)?.Name ?? "" };
}

/// <summary>Something for one player, or for the members of a tribe, who may be on any field. Without either it is for all on this one.</summary>
public sealed record Letter(string? User, string? Tribe, Func<byte[]> Write);
