namespace Engine;

/// <summary>The frame: what happens, and in which order. There is one loop in a process.</summary>
public static class Loop
{
    /// <summary>Seconds. Whoever shows nothing for longer was away: the machine slept, or the program stood still.</summary>
    const double LongestStall = 5;

    static bool _isPaused;

    /// <summary>Whether anybody sees the frames. Without a window the clocks move only by <see cref="Step"/>.</summary>
    public static bool HasWindow { get; internal set; }

    public static bool IsQuitting { get; private set; }

    /// <summary>Whether keys reach this window rather than another program's.</summary>
    public static bool HasFocus { get; private set; } = true;

    /// <summary>Makes this thread the owner of the scene.</summary>
    public static void Start()
    {
        MainThread.Claim();
        Prefs.Load();
    }

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => IsQuitting = true;

    /// <summary>The window has been minimised or restored.</summary>
    internal static void Pause(bool paused)
    {
        _isPaused = paused;
        Components.Tell(c => c.OnPause(paused));
    }

    internal static void Focus(bool focused)
    {
        if (HasFocus == focused) return;
        HasFocus = focused;
        Components.Tell(c => c.OnFocus(focused));
    }

    /// <summary>Runs one frame that took this many seconds.</summary>
    public static void Step(double seconds)
    {
        var outside = SynchronizationContext.Current;
        MainThread.Claim();
        Time.Advance(seconds);
        if (seconds > LongestStall && !_isPaused)
        {
            Pause(true);
            Pause(false);
        }

        Scenes.Change();
        Input.Step();
        Device.Notifications.Step();
        Touches.Step();

        MainThread.Run();

        Routines.Step();
        Components.Update();

        Tweens.Step();
        Animators.Step();
        Particles.Step();

        Components.LateUpdate();
        Destroy();

        Layout.Step();
        Audio.Step();
        Drawing.Step();

        Routines.EndFrame();
        Destroy();
        Prefs.Save();
        SynchronizationContext.SetSynchronizationContext(outside);
    }

    /// <summary>Frames of a sixtieth until the time has passed.</summary>
    public static void Advance(double seconds)
    {
        for (var left = seconds; left > 1e-9; left -= 1 / 60d) Step(Math.Min(left, 1 / 60d));
    }

    static void Destroy()
    {
        if (SceneObject.DestroyMarked()) Components.Sweep();
    }

    /// <summary>Forgets everything, so that the next test starts like a new process.</summary>
    public static void Reset()
    {
        MainThread.Follow();
        Scenes.Reset();
        Routines.Reset();
        Components.Reset();
        Tweens.Reset();
        Animators.Reset();
        Particles.Reset();
        Layout.Reset();
        Touches.Reset();
        Unfolded.Reset();
        Drawing.Reset();
        Input.Reset();
        Audio.Reset();
        Assets.Reset();
        Prefs.Reset();
        Device.Reset();
        MainThread.Reset();
        Log.Reset();
        Time.Reset();
        (IsQuitting, HasFocus, _isPaused) = (false, true, false);
    }
}
