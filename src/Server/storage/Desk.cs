using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// The records that one piece of work touches: players, tribes and whatever else several of them share. Each is fetched once,
/// and all that changed is stored in one commit. Without an archive behind it, it knows only what was put on it.
/// </summary>
public sealed class Desk(Archive? archive = null)
{
    readonly Dictionary<string, PlayerDocument?> _players = [];
    readonly Dictionary<(Type Kind, string Id), SharedRecord?> _shared = [];

    public PlayerDocument? Find(string id)
    {
        if (!_players.TryGetValue(id, out var player)) _players[id] = player = archive?.Players.Find(id);
        return player;
    }

    public PlayerDocument? FindOf(string identity)
    {
        if (_players.Values.FirstOrDefault(player => player?.Identity == identity) is { } known) return known;
        if (archive?.Players.FindOf(identity) is not { } found) return null;
        return Find(found.Player.Id) ?? found;
    }

    /// <summary>Whose code for friends this is.</summary>
    public User? FindInviter(string code) => archive?.Players.IdOfCode(code) is { } id ? Find(id)?.Player : null;

    /// <summary>What others see of all players.</summary>
    public IEnumerable<Standing> Everybody() => archive?.Players.Standings() ?? SeenPlayers.Select(Standing.Of);

    /// <summary>How players and neighbours stand. Rankings follow now and then.</summary>
    public IReadOnlyList<Standing> Standings(DateTimeOffset now)
    {
        var world = World.Of(this);
        IReadOnlyList<Standing> Make() =>
        [
            .. Everybody().Select(player => player.With(ScarecrowBests.Of(this, player.Id))),
            .. Neighbours.All(world, now).Select(neighbour => Standing.Of(neighbour, now)),
        ];
        return archive?.Standings.At(now, Make) ?? Make();
    }

    /// <summary>The players that were looked at.</summary>
    public IEnumerable<PlayerDocument> SeenPlayers => _players.Values.OfType<PlayerDocument>();

    /// <summary>What was looked at of this kind. Without content: taken away.</summary>
    public IEnumerable<SharedRecord> Seen<T>() where T : class =>
        _shared.Where(record => record.Key.Kind == typeof(T)).Select(record => record.Value).OfType<SharedRecord>();

    public DateTimeOffset? RestoredFrom(PlayerDocument player) => archive?.RestoredFrom(player);

    public void Add(PlayerDocument player) => _players[player.Player.Id] = player;

    /// <summary>Something that several players share, such as a tribe.</summary>
    public T? Find<T>(string id) where T : class
    {
        if (!_shared.TryGetValue((typeof(T), id), out var record)) _shared[(typeof(T), id)] = record = archive?.Shared.Find(typeof(T), id);
        return (T?)record?.Content;
    }

    public long VersionOf<T>(string id) where T : class => _shared.GetValueOrDefault((typeof(T), id))?.Version ?? 0;

    public IEnumerable<T> All<T>() where T : class
    {
        foreach (var id in archive?.Shared.Ids(typeof(T)) ?? []) Find<T>(id);
        return [.. _shared.Where(record => record.Key.Kind == typeof(T)).Select(record => record.Value?.Content).OfType<T>()];
    }

    public void Add<T>(string id, T content) where T : class
    {
        // Also in the place of one that nobody could read.
        if (_shared.GetValueOrDefault((typeof(T), id)) is { } known) known.Content = content;
        else _shared[(typeof(T), id)] = new SharedRecord(typeof(T), id, content);
    }

    public void Remove<T>(string id) where T : class
    {
        Find<T>(id);
        _shared[(typeof(T), id)]?.Content = null;
    }

    /// <summary>Nothing of what was done here stays.</summary>
    public void Drop()
    {
        _players.Clear();
        _shared.Clear();
    }

    /// <summary>Makes the texts at once, so that the one who writes for everybody only writes.</summary>
    internal (Action<SqliteConnection> Store, Action Keep) Clear()
    {
        var players = _players.Values.OfType<PlayerDocument>().Select(player => (player, text: player.Written ?? player.WriteUnheard())).ToList();
        var records = _shared.Values.OfType<SharedRecord>()
            .Select(record => (record, text: record.Content is { } content ? Records.Write(content) : null)).ToList();
        var changes = players.Select(player => Players.Save(player.player, player.text))
            .Concat(records.Select(record => SharedRecords.Save(record.record, record.text))).ToList();
        return (sql => changes.ForEach(change => change(sql)), () =>
        {
            players.ForEach(player => archive?.Players.Keep(player.player, player.text));
            records.ForEach(record => record.record.Accept(record.text));
        });
    }
}
