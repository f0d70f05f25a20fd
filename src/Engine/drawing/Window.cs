using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

public sealed class WindowOptions
{
    public string Title { get; init; } = "";

    /// <summary>A PNG for the window's corner and the task bar.</summary>
    public Stream? Icon { get; init; }

    /// <summary>Saves what the window shows to this file and ends the program.</summary>
    public string? Picture { get; init; }

    /// <summary>Seconds until that happens.</summary>
    public double PictureAfter { get; init; } = 5;
}

/// <summary>The window on the player's desktop, which drives the loop.</summary>
public static unsafe class Window
{
    /// <summary>Nobody could read what a smaller window shows.</summary>
    const int LeastWidth = 240;

    /// <summary>Steps a second while nobody sees the window: clocks and replies go on.</summary>
    const double MinimizedRate = 10;

    static WindowOptions _options = new();
    static bool _isMinimized, _isInStep;
    static double _steppedAt;
    static DateTimeOffset _steppedOn;

    /// <summary>Seconds on the clock by which SDL tells when something happened.</summary>
    static double Clock => SDL_GetTicksNS() / 1e9;

    internal static SDL_Window* Handle { get; private set; }

    /// <summary>In the monitor's real pixels.</summary>
    internal static (int Across, int Upright) Size { get; private set; }

    /// <summary>Whether this frame is shown at all.</summary>
    internal static bool IsDrawn { get; private set; }

    /// <summary>Opens the window, calls <paramref name="start"/> and runs frames until the program ends. False when there is no display.</summary>
    public static bool Run(WindowOptions options, Action start)
    {
        Heap.KeepSmall();
        if (!Open(_options = options)) return false;
        Loop.HasWindow = true;
        Rasters.CacheFolder = Path.Combine(Device.DataFolder, "pictures");
        Loop.Start();
        _isMinimized = false;
        (_steppedAt, _steppedOn) = (Clock, TimeProvider.System.GetUtcNow());
        WindowPlace.PutBack();
        Resize();
        Guard.Run(start);
        var remembered = _steppedAt;
        try
        {
            while (!Loop.IsQuitting)
            {
                SDL_PumpEvents();
                Step();
                // A logout may end the program without a word.
                if (options.Picture == null && _steppedAt > remembered + 1)
                {
                    WindowPlace.Remember();
                    remembered = _steppedAt;
                }
                var rate = _isMinimized ? MinimizedRate : Time.TargetRate;
                if (rate > 0 && _steppedAt + 1 / rate - Clock is > 0 and var rest) SDL_DelayNS((ulong)(rest * 1e9));
            }
            if (options.Picture == null) WindowPlace.Remember();
        }
        finally
        {
            Loop.HasWindow = false;
            Rasters.CacheFolder = null;
            WindowPicture.Close();
            SDL_GL_DestroyContext(SDL_GL_GetCurrentContext());
            SDL_DestroyWindow(Handle);
        }
        return true;
    }

    static bool Open(WindowOptions options)
    {
        // So that task bars and volume controls name the game, not what runs it.
        SDL_SetAppMetadata(options.Title, null, options.Title.ToLowerInvariant());
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        // The click that brings the window to the front counts.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        // Or SDL hears an X display's mouse twice, and a click that the window manager hands on late counts again.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0");
        // What an input method is still at stands in the text itself.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
        // Nothing closes it before the program ends: a virtual display starts anew when the last program leaves it.
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) return false;
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        const ulong kind = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WINDOW_HIDDEN;
        Handle = SDL_CreateWindow(options.Title, 400, 800, (SDL_WindowFlags)kind);
        if (Handle == null || SDL_GL_CreateContext(Handle) == null)
        {
            Log.Warning($"No window opens: {SDL_GetError()}");
            LastWords.Say(options.Title,
                "The game cannot open its window. It needs a graphics card with OpenGL 3.3; perhaps a newer driver brings it.");
        }
        SDL_SetWindowMinimumSize(Handle, LeastWidth, ShownHeight((LeastWidth, int.MaxValue)));
        if (options.Icon != null) SetIcon(options.Icon);
        SDL_SetEventFilter(&Hear, 0);
        WindowPicture.Open();
        return true;
    }

    static void SetIcon(Stream png)
    {
        var bytes = new byte[png.Length];
        png.ReadExactly(bytes);
        fixed (byte* start = bytes)
        {
            var icon = SDL_LoadPNG_IO(SDL_IOFromConstMem((nint)start, (nuint)bytes.Length), true);
            SDL_SetWindowIcon(Handle, icon);
            SDL_DestroySurface(icon);
        }
    }

    /// <summary>While the player pulls at an edge, Windows and macOS do not come back to the loop, but ask for pictures here.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Hear(nint none, SDL_Event* news)
    {
        if (news->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && news->window.data1 != 0 && !_isInStep) Guard.Run(Step);
        return true;
    }

    /// <summary>When that was, in seconds of real time.</summary>
    internal static double TimeOf(ulong ticks) => Time.RealNow + ticks / 1e9 - _steppedAt;

    /// <summary>Any of the states is true of the window.</summary>
    internal static bool Is(ulong states) => ((ulong)SDL_GetWindowFlags(Handle) & states) != 0;

    static void Step()
    {
        _isInStep = true;
        var started = Clock;
        var today = TimeProvider.System.GetUtcNow();
        var (seconds, onCalendar) = (started - _steppedAt, (today - _steppedOn).TotalSeconds);
        (_steppedAt, _steppedOn) = (started, today);
        // A stopwatch stands still while the machine sleeps.
        if (onCalendar > seconds + 1) seconds = onCalendar;
        var isPictureDue = _options.Picture != null && Time.RealNow >= _options.PictureAfter && Rasters.Open == 0;
        if (isPictureDue) Loop.Quit();
        TellChanges();
        // Who looks at another program misses nothing.
        IsDrawn = !_isMinimized && (Loop.HasFocus || !IsDrawn || isPictureDue);
        // Whatever fails in a frame, the player gets the next one.
        Guard.Run(() => Loop.Step(seconds));
        MouseAndKeys.ShapePointer();
        InputMethod.Follow();
        if (Input.KeyDown(Key.F11)) WindowPlace.ToggleFullScreen();
        _isInStep = false;
        if (isPictureDue) WindowPicture.Save(_options.Picture!);
    }

    /// <summary>Shows the window above those of other programs.</summary>
    public static void ToFront()
    {
        // While another program is in use, Windows would only let the task bar blink.
        SDL_SetHint(SDL_HINT_FORCE_RAISEWINDOW, "1");
        if (Is(SDL_WINDOW_MINIMIZED)) SDL_RestoreWindow(Handle);
        SDL_RaiseWindow(Handle);
    }

    static void TellChanges()
    {
        Resize();
        WindowPlace.Follow();
        if (Is(SDL_WINDOW_MINIMIZED) != _isMinimized) Loop.Pause(_isMinimized = !_isMinimized);
        Loop.Focus(Is(SDL_WINDOW_INPUT_FOCUS));
    }

    /// <summary>
    /// How much of the window's height the game takes. In a window that is narrower than the design it shrinks as a whole,
    /// between two dark bars, and nothing is cut off. A pixel that was rounded away makes no bar.
    /// </summary>
    internal static int ShownHeight((int Across, int Upright) window) =>
        Math.Max(1, Math.Min(window.Upright, (int)MathF.Ceiling((window.Across + 1) * Screen.Height / Screen.DesignWidth)));

    /// <summary>The place on the canvas that lies under a place in the window.</summary>
    internal static Vector2 ToCanvas(Vector2 mouse) => new Vector2(mouse.X, Foot - mouse.Y) * Unit;

    internal static Vector2 FromCanvas(Vector2 place) => new(place.X / Unit, Foot - place.Y / Unit);

    /// <summary>How far down the game reaches. A window is measured in units, each of several pixels on a fine monitor.</summary>
    static float Foot => (Size.Upright + ShownHeight(Size)) / 2f / SDL_GetWindowPixelDensity(Handle);

    /// <summary>What one of them covers on the canvas.</summary>
    static float Unit => SDL_GetWindowPixelDensity(Handle) * Screen.Height / ShownHeight(Size);

    /// <summary>The next frame is made for the window as it is now, even if that changes meanwhile.</summary>
    static void Resize()
    {
        int across, upright;
        SDL_GetWindowSizeInPixels(Handle, &across, &upright);
        // On Windows a minimized window has no size.
        if (across <= 0 || upright <= 0) return;
        Size = (across, upright);
        Screen.Width = Screen.Height * across / ShownHeight(Size);
    }
}
