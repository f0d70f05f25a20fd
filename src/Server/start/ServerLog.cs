using System.Threading.RateLimiting;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Logging.Console;

namespace Server;

/// <summary>
/// Writes a line for each thing that happens. Others can make many of them happen, so each kind has its room, and whoever makes one
/// happen without end fills no disk and hides nothing else.
/// </summary>
public sealed class ServerLog() : ConsoleFormatter(nameof(ServerLog)), IDisposable
{
    const int Longest = 10_000;

    /// <summary>By kind, in letters.</summary>
    readonly PartitionedRateLimiter<string> _room = PartitionedRateLimiter.Create<string, string>(kind => RateLimitPartition.GetTokenBucketLimiter(kind,
        _ => new() { TokenLimit = 20 * Longest, TokensPerPeriod = 1000, ReplenishmentPeriod = TimeSpan.FromSeconds(1) }));

    public override void Write<TState>(in LogEntry<TState> entry, IExternalScopeProvider? scopes, TextWriter log)
    {
        var kind = entry.State is IReadOnlyList<KeyValuePair<string, object?>> { Count: > 0 } parts ? $"{parts[^1].Value}" : entry.Category;
        var text = $"{NameOf(entry.LogLevel)}: {entry.Category} {entry.Formatter(entry.State, entry.Exception)} {entry.Exception}";
        // What comes from outside must not start new lines.
        var line = new string([.. text.Take(Longest).Select(letter => char.IsControl(letter) ? ' ' : letter)]).TrimEnd();
        using var room = _room.AttemptAcquire(kind, line.Length);
        if (!room.IsAcquired) return;
        log.WriteLine(_room.GetStatistics(kind) is { TotalFailedLeases: > 0 and var missing } ? $"{line} ({missing} like this were left out)" : line);
    }

    static string NameOf(LogLevel level) => level switch
    {
        LogLevel.Critical or LogLevel.Error => "fail",
        LogLevel.Warning => "warn",
        _ => "info",
    };

    public void Dispose() => _room.Dispose();
}
