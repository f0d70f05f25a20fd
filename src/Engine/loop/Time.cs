namespace Engine;

/// <summary>The two clocks of the loop: game time, which can stand still, and real time.</summary>
public static class Time
{
    /// <summary>The most game time that a stalled window hands on in one frame.</summary>
    const double LongestFrame = 0.25;

    public static float Scale { get; set; } = 1;

    public static float Delta { get; private set; }

    public static float RealDelta { get; private set; }

    /// <summary>Seconds of game time since the start.</summary>
    public static double Now { get; private set; }

    public static double RealNow { get; private set; }

    public static int Frame { get; private set; }

    /// <summary>Frames a second that the window aims at.</summary>
    public static int TargetRate { get; set; } = 60;

    internal static void Advance(double seconds)
    {
        Frame++;
        RealDelta = (float)seconds;
        RealNow += seconds;
        var game = Math.Min(seconds, LongestFrame) * Scale;
        Delta = (float)game;
        Now += game;
    }

    internal static void Reset()
    {
        Scale = 1;
        (Delta, RealDelta, Now, RealNow, Frame, TargetRate) = (0, 0, 0, 0, 0, 60);
    }
}
