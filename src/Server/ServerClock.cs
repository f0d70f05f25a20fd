using System.Globalization;

namespace Server;

/// <summary>The calendar of the whole game: this machine's clock, shifted by a setting and moved on by hand.</summary>
public class ServerClock(DateTimeOffset? start) : TimeProvider
{
    /// <summary>Before it nobody had the game. A machine whose battery is empty begins years ago, until the net tells it the time.</summary>
    static readonly DateTimeOffset _firstDay = new(2026, 11, 1, 0, 0, 0, TimeSpan.Zero);

    TimeSpan _lost;
    long _shift = start is { } time ? (time - System.GetUtcNow()).Ticks : 0;

    public override DateTimeOffset GetUtcNow() => System.GetUtcNow().AddTicks(Interlocked.Read(ref _shift)) is var now && now < _firstDay ? now + _lost : now;

    /// <summary>Or all that was ever written would seem to lie ahead, and to be years old afterwards.</summary>
    public void GoOnFrom(DateTimeOffset? last)
    {
        if (GetUtcNow() is var now && now < _firstDay) _lost = (last ?? _firstDay) - now;
    }

    /// <summary>Takes lines such as <c>+90</c>, in seconds.</summary>
    public bool TryMove(string line)
    {
        if (StepOf(line) is not { } step) return false;
        Interlocked.Add(ref _shift, step.Ticks);
        return true;
    }

    /// <summary>How far such a line moves the clock on.</summary>
    public static TimeSpan? StepOf(string line) =>
        line.StartsWith('+') && int.TryParse(line.AsSpan(1), NumberStyles.None, CultureInfo.InvariantCulture, out var seconds)
            ? TimeSpan.FromSeconds(seconds)
            : null;
}
