using System.Globalization;

namespace Game;

/// <summary>The calendar that the game plays by: the device's clock, corrected to the server's.</summary>
public class TimeManager
{
    public static TimeManager Instance => field ??= new();

    /// <summary>The clock of this machine. Tests and a shifted server put their own in its place.</summary>
    public static TimeProvider Device { get; set; } = TimeProvider.System;

    /// <summary>The present moment in UTC, as the server sees it.</summary>
    public static DateTimeOffset CurrentTime => Device.GetUtcNow().AddTicks(Instance.diffTick);

    /// <summary>Server time minus device time, in ticks.</summary>
    public long diffTick { get; private set; }

    /// <summary>The server's time when it was last heard.</summary>
    public DateTimeOffset syncTime { get; private set; } = Device.GetUtcNow();

    /// <summary>Whether game time stands still; the calendar goes on.</summary>
    public bool IsPause { get; set; }

    /// <summary>Takes the time from the text of a reply's "Date" header.</summary>
    public void Synchronization(string serverTime)
    {
        SetTime(DateTimeOffset.Parse(serverTime, CultureInfo.InvariantCulture));
        DataLog.Info($"Time sync: {CurrentTime:u}");
    }

    /// <summary>Makes this the present moment.</summary>
    public void SetTime(DateTimeOffset now)
    {
        syncTime = now;
        diffTick = (now - Device.GetUtcNow()).Ticks;
    }

    /// <summary>Whole seconds until then, 0 once it has passed.</summary>
    public static int SecondsUntil(DateTimeOffset time) => ToSeconds((time - CurrentTime).TotalSeconds);

    /// <summary>Whole seconds since then, without the fraction; negative while it lies ahead.</summary>
    public static int SecondsSince(DateTimeOffset time) =>
        (int)Math.Clamp((CurrentTime - time).TotalSeconds, int.MinValue, int.MaxValue);

    /// <summary>What a countdown shows: the nearest whole second, never below 0.</summary>
    public static int ToSeconds(double seconds) => (int)Math.Round(Math.Clamp(seconds, 0, int.MaxValue));

    public DateTimeOffset GetToday() => Midnight(CurrentTime);

    /// <summary>Ticks until the next day begins.</summary>
    public long GetTomorrowRemain()
    {
        var now = CurrentTime;
        return (Midnight(now).AddDays(1) - now).Ticks;
    }

    /// <summary>Ticks until the next Monday begins.</summary>
    public long GetNextWeekRemain()
    {
        var now = CurrentTime;
        return (NextMonday(now) - now).Ticks;
    }

    /// <summary>The beginning of the first Monday after that day.</summary>
    public static DateTimeOffset NextMonday(DateTimeOffset time) => Midnight(time).AddDays(7 - ((int)time.DayOfWeek + 6) % 7);

    /// <summary>Ticks until the first of the next month begins.</summary>
    public long GetNextMonthRemain()
    {
        var now = CurrentTime;
        return (Midnight(now).AddDays(1 - now.Day).AddMonths(1) - now).Ticks;
    }

    /// <summary>The beginning of that day, in its own time zone.</summary>
    public static DateTimeOffset Midnight(DateTimeOffset time) => new(time.Date, time.Offset);
}
