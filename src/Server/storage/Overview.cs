using System.Collections.Concurrent;

namespace Server;

/// <summary>
/// What there is to see of all rows of a table. Reading them all takes seconds, so each is read once, and again only when
/// somebody has stored it since.
/// </summary>
public sealed class Overview<T> where T : class
{
    readonly ConcurrentDictionary<string, (long Version, T? Seen)> _known = [];

    /// <param name="rows">All that there are now.</param>
    /// <param name="read">Null for a row that nobody can read.</param>
    public IReadOnlyList<T> Look(IEnumerable<(string Id, long Version)> rows, Func<string, T?> read) =>
    [
        .. rows.Select(row => _known.TryGetValue(row.Id, out var known) && known.Version == row.Version ? known.Seen
            : (_known[row.Id] = (row.Version, read(row.Id))).Seen).OfType<T>(),
    ];
}
