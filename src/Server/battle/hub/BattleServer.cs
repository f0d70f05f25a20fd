using System.Collections.Concurrent;
using Microsoft.Extensions.Logging;

namespace Server;

/// <summary>
/// Runs the tribe map: one at a time, players and the clock act on it, what must not be lost is stored with the records that it
/// belongs to, and only then everybody hears of it. A field that its last player has left goes on for a while, since whoever sits
/// at home wants to know what becomes of it. Then it stands still until somebody comes.
/// </summary>
public sealed class BattleServer : IAsyncDisposable
{
    static readonly TimeSpan _tick = TimeSpan.FromMilliseconds(250), _storeEvery = TimeSpan.FromSeconds(10), _slice = TimeSpan.FromHours(6);
    static readonly TimeSpan _afterwards = TimeSpan.FromHours(1), _tolerance = TimeSpan.FromMinutes(1);

    readonly Database _database;
    readonly Archive _archive;
    readonly ILogger _log;
    readonly SemaphoreSlim _turn = new(1);
    readonly RecordNews _news = new();
    readonly Dictionary<string, HubSession> _sessions = [];

    /// <summary>When the last player left, by field.</summary>
    readonly ConcurrentDictionary<int, DateTimeOffset> _left = [];
    readonly CancellationTokenSource _end = new();
    readonly Task _running;
    TribeMap? _map;

    /// <summary>The records are being read for the map, or have been: whatever is stored from now on is news.</summary>
    volatile bool _isListening;

    /// <summary>Somebody needs the map who may never come there again.</summary>
    volatile bool _isMissed;
    DateTimeOffset _stored;

    public BattleServer(Database database, Archive archive, ILogger log)
    {
        (_database, _archive, _log) = (database, archive, log);
        archive.Stored += desk =>
        {
            if (_isListening) _news.Learn(desk);
            else if (desk.SeenPlayers.Any(player => MissesGuards(player.Player))) _isMissed = true;
        };
        archive.Left += _news.ForgetPlayer;
        _running = Task.Run(Run);
    }

    /// <summary>A tribe has lost its warehouse to others.</summary>
    public event Action<string>? Lost;

    /// <summary>Something has just happened that a player or a tribe reads about.</summary>
    public event Action<FieldInboxMessage>? Reported;

    static DateTimeOffset Now => TimeManager.CurrentTime;

    /// <summary>Whoever has no mates any more waits at home for the creatures that guarded them.</summary>
    static bool MissesGuards(User player) => player is { TribeId: null or "", UserField.SupportBaseCount: > 0 };

    // --- One at a time

    async Task<T> Take<T>(Func<TribeMap, Task<T>> act)
    {
        await _turn.WaitAsync();
        try
        {
            if (_map is not null && _map.Fields.Any(field => field.Now - Now > _tolerance)) await TurnBack(_map);
            _map ??= await Open();
            _news.Tell(_map);
            if (_map.Newcomers.Count > 0) await Greet(_map);
            return await act(_map);
        }
        finally
        {
            _turn.Release();
        }
    }

    Task<int> Greet(TribeMap map) => _archive.Change(desk =>
    {
        map.Greet(desk, Now);
        return 0;
    });

    /// <summary>For questions that change nothing.</summary>
    public Task<T> Ask<T>(Func<TribeMap, T> question) => Take(map => Task.FromResult(question(map)));

    /// <summary>Map and records change together, or nothing does.</summary>
    Task<T> Change<T>(TribeMap map, Func<Desk, T> act, bool all = false) => Guard(() => _archive.ChangeAlone(desk =>
    {
        var result = act(desk);
        foreach (var field in map.Fields) field.Changes.Apply(desk);
        var changed = map.Fields.Where(field => field.Changes.MustBeStored || all && (field.Broadcasts.IsHeard || IsFollowed(field.Index)));
        return (result, rows: changed.SelectMany(field => FieldStore.Take(field)).ToList());
    }, (sql, outcome) => FieldStore.Save(sql, outcome.rows)));

    async Task<T> Guard<T>(Func<Task<(T Result, List<FieldStore.Row>)>> act)
    {
        try
        {
            return (await act()).Result;
        }
        // The map has gone on and the records have not. What was stored counts, and everybody comes back to it.
        catch (Exception fault) when (fault is not CommandRefusal)
        {
            _log.LogError(fault, "The tribe map starts again from what was stored");
            Shut();
            throw;
        }
    }

    void Shut()
    {
        (_map, _isListening) = (null, false);
        foreach (var session in _sessions.Values.ToList()) session.Break();
    }

    /// <summary>The machine's clock was ahead and has been put right. What is read anew does not wait for that day.</summary>
    async Task TurnBack(TribeMap map)
    {
        await Change(map, _ => 0, all: true);
        _stored = Now;
        _left.Clear();
        Shut();
    }

    // --- The first time

    async Task<TribeMap> Open()
    {
        (_isListening, _isMissed) = (true, false);
        try
        {
            return await Load();
        }
        catch (Exception fault)
        {
            _log.LogError(fault, "The tribe map does not open");
            throw;
        }
    }

    async Task<TribeMap> Load()
    {
        var map = new TribeMap();
        var isNew = new List<Field>();
        foreach (var index in TribeFields.Open)
        {
            var field = new Field(index, map.People, Now);
            map[index] = field;
        }
        await _archive.ChangeAlone(desk =>
        {
            PlayedTribes.BringUpToNow(desk, Now);
            foreach (var tribe in desk.All<Tribe>())
            {
                map.People.MeetClan(desk, tribe.Data.Id);
                foreach (var member in tribe.Members.Keys.Where(Neighbours.Are)) map.People.Meet(desk, member, Now);
            }
            foreach (var field in map.Fields)
                if (!FieldStore.Load(_database, field)) isNew.Add(field);
            foreach (var owner in map.Fields.SelectMany(field => field.Things).Select(thing => thing.Owner).Distinct()) map.People.Meet(desk, owner, Now);
            return 0;
        });
        await Change(map, desk =>
        {
            foreach (var field in isNew) Origins.Fill(field);
            Field.Try(new Alignment(map, desk).Make);
            return 0;
        });
        return map;
    }

    // --- The clock

    /// <summary>Also ways and fights, as long as somebody is interested in them.</summary>
    bool MustStoreAll => Now - _stored >= _storeEvery && (_sessions.Count > 0 || _left.Keys.Any(IsFollowed));

    /// <summary>Somebody may have left a tribe at home, and waits for a creature that guarded a mate's base.</summary>
    bool HasNews => _isMissed || _map is not null && !_news.IsEmpty;

    async Task Run()
    {
        using var timer = new PeriodicTimer(_tick, TimeManager.Device);
        try
        {
            while (await timer.WaitForNextTickAsync(_end.Token))
                // A map that had to be closed is opened by those who come back.
                if (HasNews || _map is not null && (_sessions.Count > 0 || MustStoreAll)) await Tick();
        }
        catch (OperationCanceledException)
        {
            // The server ends.
        }
    }

    /// <summary>After a long sleep, of the field or of the computer, in pieces: others have questions meanwhile.</summary>
    static void Live(Field field) => field.Advance(field.Now + _slice < Now ? field.Now + _slice : Now);

    static bool IsAwake(Field field) => Now - field.Now < _tick;

    /// <summary>Who sits before a computer that slept was not here in the meantime.</summary>
    static void See(Field field, string user)
    {
        if (IsAwake(field)) field.Visits[user] = field.Now;
    }

    /// <summary>Else they would read that somebody who plays here for hours was last seen before.</summary>
    static void ShowToMates(Desk desk, Person? player)
    {
        if (player is { Tribe: not "" } && desk.Find<Tribe>(player.Tribe)?.Members.GetValueOrDefault(player.Id) is { } member) member.LastActiveDate = Now;
    }

    /// <summary>Somebody who was here a moment ago may still want to hear of it.</summary>
    bool IsFollowed(int field) => _left.TryGetValue(field, out var at) && Now - at < _afterwards;

    /// <summary>What is due by now happens, and everybody hears of it.</summary>
    public async Task Tick()
    {
        try
        {
            await Take(async map =>
            {
                var all = MustStoreAll;
                foreach (var field in map.Fields.Where(field => field.Broadcasts.IsHeard || all && IsFollowed(field.Index))) Live(field);
                foreach (var session in _sessions.Values.Where(session => session.HasJoined))
                {
                    See(map[session.Field], session.User);
                    if (all) map[session.Field].Changes.Record(desk => ShowToMates(desk, map.People.Find(session.User)));
                }
                await Tell(map, all);
                if (all) _stored = Now;
                return 0;
            });
        }
        // It has been told already, and the next tick begins from what was stored.
        catch (Exception fault) when (fault is not OperationCanceledException)
        {
            _log.LogError(fault, "A tick of the tribe map was lost");
        }
    }

    /// <summary>Whoever hears of something may ask for the records at once, so these come first.</summary>
    async Task Tell(TribeMap map, bool all = false)
    {
        if (all || map.Fields.Any(field => field.Changes.MustBeStored)) await Change(map, _ => 0, all);
        Publish(map);
    }

    void Publish(TribeMap map)
    {
        foreach (var field in map.Fields)
        {
            foreach (var news in field.Broadcasts.Take())
            {
                var frame = HubFrame.Wrap(null, HubMethod.OnBroadcastMessages, news);
                foreach (var session in _sessions.Values.Where(session => session.Field == field.Index && session.IsListening)) session.Send(frame);
            }
            foreach (var letter in field.Letters)
                foreach (var session in _sessions.Values.Where(session => session.IsListening
                    && (session.User == letter.User || letter.Tribe is not null && map.People.Find(session.User)?.Tribe == letter.Tribe
                        || letter is { User: null, Tribe: null } && session.Field == field.Index)))
                    session.Send(letter.Write());
            field.Letters.Clear();
            foreach (var tribe in field.Losses) Lost?.Invoke(tribe);
            field.Losses.Clear();
            foreach (var report in field.Reports) Reported?.Invoke(report);
            field.Reports.Clear();
        }
    }

    // --- Players

    /// <summary>A second connection of a player takes the place of the first, which must not come back.</summary>
    public Task Enter(HubSession session) => Take(map =>
    {
        if (_sessions.TryGetValue(session.User, out var before)) before.ShutDown();
        _sessions[session.User] = session;
        return Task.FromResult(0);
    });

    public Task Leave(HubSession session) => Take(async map =>
    {
        if (_sessions.GetValueOrDefault(session.User) == session) _sessions.Remove(session.User);
        await Rest(map);
        return 0;
    });

    /// <summary>Fields that the last player has left are stored whole and stand still.</summary>
    async Task Rest(TribeMap map)
    {
        var left = map.Fields.Where(field => field.Broadcasts.IsHeard
            && !_sessions.Values.Any(session => session.Field == field.Index && session.HasJoined)).ToList();
        if (left.Count == 0) return;
        await Change(map, _ => 0, all: true);
        foreach (var field in left) (field.Broadcasts.IsHeard, _left[field.Index]) = (false, Now);
    }

    /// <summary>Null where nobody can go.</summary>
    public async Task<FieldJoinResult?> Join(HubSession session)
    {
        if (!TribeFields.IsOpen(session.Field)) return null;
        // In pieces, so that the other fields go on while this one wakes up.
        while (!await Ask(map => Wake(map[session.Field]))) await Task.Yield();
        return await Take(map => Change(map, desk =>
        {
            session.HasJoined = true;
            map[session.Field].Broadcasts.IsHeard = true;
            See(map[session.Field], session.User);
            return Settle(map, map[session.Field], desk, session.User);
        }));
    }

    bool Wake(Field field)
    {
        if (field.Broadcasts.IsHeard) return true;
        Live(field);
        // Nobody has waited for what is days old by now.
        if (!IsFollowed(field.Index)) field.Reports.Clear();
        return IsAwake(field);
    }

    /// <summary>Whoever has no base anywhere gets one here.</summary>
    static FieldJoinResult? Settle(TribeMap map, Field field, Desk desk, string user)
    {
        if (map.People.Meet(desk, user, field.Now) is null) return null;
        var (where, home) = map.FindBase(user) ?? Found();
        return new()
        {
            HasBaseOnThieField = where == field, PlayerBaseStructureId = home.Id, BaseServerName = BattleAddress.ServerName, BaseFieldIndex = where.Index,
        };

        (Field, Thing) Found()
        {
            desk.Find(user)!.Player.UserField.BaseLocation = new() { FieldIndex = field.Index, Server = BattleAddress.ServerName };
            return (field, FirstBases.Found(field, user));
        }
    }

    /// <summary>A request came to nothing, and whoever runs the server can find out why.</summary>
    public void Note(HubMethod request, Exception fault) => _log.LogError(fault, "{Request} failed on the tribe map", request);

    /// <summary>The field as it is, and from then on everything that happens there.</summary>
    public Task Show(HubSession session, int messageId) => Take(async map =>
    {
        await Tell(map);
        if (!session.HasJoined) throw new HubFault("join first");
        session.Send(HubFrame.Write(messageId, HubMethod.GetFieldDetailsAsync, map[session.Field].Show()));
        session.IsListening = true;
        return 0;
    });

    public Task Do(HubSession session, CommandUnion command) => Take(async map =>
    {
        if (!session.HasJoined) return 0;
        try
        {
            await Change(map, desk =>
            {
                var field = map[session.Field];
                field.Advance(Now);
                var document = desk.Find(session.User) ?? throw new CommandRefusal(UserErrorType.NotFoundData);
                Calendar.BringUpToNow(desk, document, Now);
                Expeditions.BringUpToNow(document, Now);
                Commands.Do(new Order(map, field, desk, document), command);
                return 0;
            });
        }
        catch (CommandRefusal refused)
        {
            session.Send(HubFrame.Write(null, HubMethod.OnErrorMessage, new UserErrorMessage { UserId = session.User, ErrorType = refused.Why }));
        }
        return 0;
    });

    public int CountPlayers(int field) => _sessions.Values.Count(session => session.Field == field && session.HasJoined);

    /// <summary>Somebody's part in the clash of tribes; null while there is none.</summary>
    public Task<EventUserUnion?> FindEventUser(string id) => _archive.Change<EventUserUnion?>(desk =>
        DataRepository.Event.IsOngoing(EventType.TribalClash) && desk.Find(id)?.Notes.Events.TribalClash is { } part ? TribalClash.Show(id, part) : null);

    /// <summary>Everybody goes home, and nothing is lost.</summary>
    public async Task Close()
    {
        await _end.CancelAsync();
        await _running;
        if (_map is null) return;
        await Take(async map =>
        {
            await Change(map, _ => 0, all: true);
            foreach (var session in _sessions.Values.ToList()) session.ShutDown();
            return 0;
        });
    }

    public async ValueTask DisposeAsync()
    {
        await Close();
        _end.Dispose();
        _turn.Dispose();
    }
}
