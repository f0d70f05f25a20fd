using System.Globalization;

namespace Server;

/// <summary>The calendar of the whole game: this machine's clock, shifted by a setting and moved on by hand.</summary>
public class ServerClock(DateTimeOffset? start) : TimeProvider
{
    long _shift = start is { } time ? (time - System.GetUtcNow()).Ticks : 0;

    public override DateTimeOffset GetUtcNow() => System.GetUtcNow().AddTicks(Interlocked.Read(ref _shift));

    /// <summary>Takes lines such as <c>+90</c>, in seconds.</summary>
    public bool TryMove(string line)
    {
        if (!line.StartsWith('+') || !int.TryParse(line.AsSpan(1), NumberStyles.None, CultureInfo.InvariantCulture, out var seconds))
            return false;
        Interlocked.Add(ref _shift, TimeSpan.FromSeconds(seconds).Ticks);
        return true;
    }
}
