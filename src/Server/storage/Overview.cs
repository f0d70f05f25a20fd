using System.Collections.Concurrent;

namespace Server;

/// <summary>
/// What there is to see of all rows of a table. Reading them all takes seconds, so each is read once, and again only when
/// somebody has stored it since.
/// </summary>
public sealed class Overview<T> where T : class
{
    readonly ConcurrentDictionary<string, (long Version, T? Seen)> _known = [];
    readonly Lock _reading = new();

    /// <param name="rows">All that there are now.</param>
    /// <param name="read">Null for a row that nobody can read.</param>
    public IReadOnlyList<(string Id, T Seen)> Look(IReadOnlyList<(string Id, long Version)> rows, Func<string, T?> read)
    {
        // Whoever comes meanwhile waits for what is being read, and does not read it too.
        lock (_reading)
        {
            // One after the other: those who wait hold the threads that would have to help.
            foreach (var (id, version) in rows)
                if (!_known.TryGetValue(id, out var known) || known.Version != version) Learn(id, version, read(id));
            if (_known.Count > rows.Count)
                foreach (var gone in _known.Keys.Except(rows.Select(row => row.Id)).ToList()) _known.TryRemove(gone, out _);
        }
        var all = new List<(string, T)>(rows.Count);
        foreach (var (id, _) in rows)
            if (_known.TryGetValue(id, out var known) && known.Seen is { } seen) all.Add((id, seen));
        return all;
    }

    /// <summary>Saves reading a row that has just been stored.</summary>
    public void Learn(string id, long version, T? seen) => _known[id] = (version, seen);
}
