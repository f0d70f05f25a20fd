using System.Globalization;

namespace Server;

/// <summary>
/// Settings that keep players out for a while: <c>ZORVIK_LOWEST_VERSION</c>, and <c>ZORVIK_MAINTENANCE_UNTIL</c> with the
/// time at which the server is there again.
/// </summary>
public class Doors
{
    readonly Version? _lowest = Version.TryParse(Environment.GetEnvironmentVariable("ZORVIK_LOWEST_VERSION"), out var version) ? version : null;

    readonly DateTimeOffset _closedUntil = ReadTime(Environment.GetEnvironmentVariable("ZORVIK_MAINTENANCE_UNTIL"));

    static DateTimeOffset ReadTime(string? text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time) ? time : DateTimeOffset.MinValue;

    /// <summary>When the server opens again; null while it is open.</summary>
    public DateTimeOffset? ClosedUntil => _closedUntil > TimeManager.CurrentTime ? _closedUntil : null;

    /// <summary>A version that cannot be read is not turned away: it may be newer than this server.</summary>
    public bool IsTooOld(string version) => _lowest is not null && Version.TryParse(version, out var own) && own < _lowest;
}
