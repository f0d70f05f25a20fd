using Newtonsoft.Json;

namespace Server;

/// <summary>
/// How long the player can have been at something that the game works out by itself, a fight or a board. What the game says of it
/// counts as far as there was time for it. The time is that for which the server has run, so a clock that is put right takes none away.
/// </summary>
public class PlayTime
{
    /// <summary>Seconds of play that one report tells of at most.</summary>
    const double Longest = 600;

    static readonly Guid _thisRun = Guid.NewGuid();

    /// <summary>In which run of the server it was noted. Another one can't tell how long ago that is.</summary>
    public Guid Run { get; set; }

    /// <summary>By the running time of the server. All before is used up.</summary>
    public long Since { get; set; }

    static TimeProvider Clock => TimeManager.Device;

    /// <summary>Seconds that are not used up. What began before the server did may have taken any time.</summary>
    [JsonIgnore] public double Left => Run == _thisRun ? Math.Clamp(Clock.GetElapsedTime(Since).TotalSeconds, 0, Longest) : Longest;

    /// <summary>For something that begins now.</summary>
    public static PlayTime Begin()
    {
        var time = new PlayTime();
        time.Keep(0);
        return time;
    }

    /// <summary>Leaves no more than so many seconds.</summary>
    public void Keep(double most) => (Run, Since) = (_thisRun, Clock.GetTimestamp() - (long)(Math.Max(0, Math.Min(Left, most)) * Clock.TimestampFrequency));

    /// <summary>Uses up the time for as much of it as there was time for, and says how much that is.</summary>
    public int Take(int wanted, double perSecond)
    {
        var done = (int)Math.Min(Math.Max(0, wanted), Left * perSecond);
        if (done > 0) Keep(Left - done / perSecond);
        return done;
    }
}
