namespace Game;

/// <summary>The relics that tribes fight for. They appear every four hours on each even day of the month.</summary>
public static class Relics
{
    /// <summary>A relic brings points whenever a tribe has held it for so long.</summary>
    public const int HoldSeconds = 300;

    /// <summary>After so many times it is gone.</summary>
    public const int MostPayouts = 4;

    const int Hours = 4;

    static readonly DateTimeOffset First = new(2025, 9, 8, 0, 0, 0, TimeSpan.Zero);

    public static DateTimeOffset GetNextRelicSpawnUtc(DateTimeOffset now)
    {
        now = now.ToUniversalTime();
        if (now < First) return First;
        var today = new DateTimeOffset(now.Date, TimeSpan.Zero);
        var next = today.AddHours((now.Hour / Hours + 1) * Hours);
        for (var day = today; ; day = day.AddDays(1))
        {
            if (day.Day % 2 != 0) continue;
            if (day > today) return day;
            if (next < today.AddDays(1)) return next;
        }
    }
}
