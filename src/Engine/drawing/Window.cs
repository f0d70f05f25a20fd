using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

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

    static nint _display;
    static string _title = "";
    static Renderer? _renderer;
    static Dictionary<Picture, RenderTexture2D> _targets = [];
    static RenderTexture2D _canvas;

    /// <summary>In the monitor's real pixels: of the window as the frame found it, and as it was last filled.</summary>
    static (int Across, int Upright) _size, _shownSize;

    /// <summary>Of the picture's edge. What the window grows by has it until there is a larger picture.</summary>
    static Color _edge;

    static bool _isMinimized;
    static double _steppedAt, _shownAt;
    static DateTimeOffset _steppedOn;

    /// <summary>Steps a second while nobody sees the window: clocks and replies go on.</summary>
    const double MinimizedRate = 10;

    static readonly Stopwatch Clock = Stopwatch.StartNew();
    static readonly Changes Changes = new();

    /// <summary>Whether this frame is shown at all.</summary>
    internal static bool IsDrawn { get; private set; }

    /// <summary>Opens the window, calls <paramref name="start"/> and runs frames until the program ends. False when there is no display.</summary>
    public static bool Run(WindowOptions options, Action start)
    {
        Heap.KeepSmall();
        if (!Open(options.Title)) return false;
        if (options.Icon != null) SetIcon(options.Icon);
        Loop.HasWindow = true;
        Rasters.CacheFolder = Path.Combine(Device.DataFolder, "pictures");
        Loop.Start();
        _isMinimized = Player.HasLeft = false;
        (_steppedAt, _steppedOn) = (Clock.Elapsed.TotalSeconds, TimeProvider.System.GetUtcNow());
        WindowPlace.PutBack();
        // An X server tells a window its size like any other news.
        Player.Poll();
        Resize();
        if (options.Picture == null) Loop.Quitting += WindowPlace.Remember;
        Guard.Run(start);
        try
        {
            while (!Loop.IsQuitting) Step(options);
        }
        finally
        {
            Loop.HasWindow = false;
            Rasters.CacheFolder = null;
            _renderer = null;
            _targets = [];
            _canvas = default;
            Raylib.CloseWindow();
        }
        return true;
    }

    static bool Open(string title)
    {
        if (!HasDisplay()) return false;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        var flags = ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.HiddenWindow;
        // Elsewhere a window is measured in the monitor's own pixels anyway.
        if (OperatingSystem.IsMacOS()) flags |= ConfigFlags.HighDpiWindow;
        Raylib.SetConfigFlags(flags);
        _title = title;
        Raylib.SetTraceLogCallback(&HearTrouble);
        Raylib.InitWindow(400, 800, title);
        Raylib.SetTraceLogCallback(null);
        if (!Raylib.IsWindowReady()) return false;
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(LeastWidth, ShownHeight((LeastWidth, int.MaxValue)));
        LeftButton.Listen();
        InputMethod.Listen();
        Surround.Listen();
        Gl.Load();
        _renderer = new Renderer();
        return true;
    }

    static void SetIcon(Stream png)
    {
        // On a Mac only programs have one.
        if (OperatingSystem.IsMacOS()) return;
        var bytes = new byte[png.Length];
        png.ReadExactly(bytes);
        var icon = Raylib.LoadImageFromMemory(".png", bytes);
        Raylib.SetWindowIcon(icon);
        Raylib.UnloadImage(icon);
    }

    /// <summary>GLFW's numbers for a driver without OpenGL, with an older one, or without a fitting kind of picture.</summary>
    static readonly string[] Unfit = ["GLFW: Error: 65542 ", "GLFW: Error: 65543 ", "GLFW: Error: 65545 "];

    /// <summary>Raylib complains when the driver is unfit, and then goes on and crashes.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void HearTrouble(int kind, sbyte* text, sbyte* values)
    {
        var complaint = Logging.GetLogMessage((nint)text, (nint)values);
        Log.Warning(complaint);
        if (!Array.Exists(Unfit, number => complaint.StartsWith(number, StringComparison.Ordinal))) return;
        LastWords.Say(_title, "The game cannot open its window. It needs a graphics card with OpenGL 3.3; perhaps a newer driver brings it.");
        Environment.Exit(1);
    }

    /// <summary>
    /// Raylib would crash instead of telling. The connection stays open, since a virtual display starts anew when its last one
    /// closes.
    /// </summary>
    static bool HasDisplay()
    {
        if (!OperatingSystem.IsLinux() || _display != 0) return true;
        if (!NativeLibrary.TryLoad("libX11.so.6", out var library)) return false;
        _display = ((delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(library, "XOpenDisplay"))(null);
        return _display != 0;
    }

    static void Step(WindowOptions options)
    {
        var started = Clock.Elapsed.TotalSeconds;
        var today = TimeProvider.System.GetUtcNow();
        var (seconds, onCalendar) = (started - _steppedAt, (today - _steppedOn).TotalSeconds);
        (_steppedAt, _steppedOn) = (started, today);
        // A stopwatch stands still while the machine sleeps.
        if (onCalendar > seconds + 1) seconds = onCalendar;
        var isPictureDue = options.Picture != null && Time.RealNow >= options.PictureAfter && Rasters.Open == 0;
        if (isPictureDue || Player.HasLeft) Loop.Quit();
        TellChanges();
        // Who looks at another program misses nothing.
        IsDrawn = !_isMinimized && (Loop.HasFocus || !IsDrawn || isPictureDue);
        // Whatever fails in a frame, the player gets the next one.
        Guard.Run(() => Loop.Step(seconds));
        Player.ShapePointer();
        if (Input.KeyDown(Key.F11)) WindowPlace.ToggleFullScreen();
        if (isPictureDue) SavePicture(options.Picture!);
        var rate = _isMinimized ? MinimizedRate : Time.TargetRate;
        WaitFor(rate > 0 ? started + 1 / rate : started);
    }

    /// <summary>Looks at the mouse all the while: a Mac tells only how its button stands, and a click may be over in no time.</summary>
    static void WaitFor(double next)
    {
        do
        {
            Player.Poll();
            if (Clock.Elapsed.TotalSeconds < next) Thread.Sleep(_isMinimized ? 20 : 1);
        } while (Clock.Elapsed.TotalSeconds < next);
    }

    /// <summary>Shows the window above those of other programs.</summary>
    public static void ToFront()
    {
        if (Raylib.IsWindowMinimized()) Raylib.RestoreWindow();
        Raylib.SetWindowFocused();
    }

    static void TellChanges()
    {
        Resize();
        WindowPlace.Follow();
        if (Raylib.IsWindowMinimized() != _isMinimized) Loop.Pause(_isMinimized = !_isMinimized);
        Loop.Focus(Raylib.IsWindowFocused());
    }

    /// <summary>Of the window's real pixels in each direction, by the quality that the player chose. The rest is stretched.</summary>
    static readonly float[] Shares = [0.65f, 0.82f, 1];

    /// <summary>What is drawn before it is shown.</summary>
    static (int Width, int Height) CanvasSize
    {
        get
        {
            var share = Shares[Math.Clamp(Device.Quality, 0, 2)];
            return ((int)(_size.Across * share), (int)(ShownHeight(_size) * share));
        }
    }

    /// <summary>
    /// How much of the window's height the game takes. In a window that is narrower than the design it shrinks as a whole,
    /// between two dark bars, and nothing is cut off. A pixel that was rounded away makes no bar.
    /// </summary>
    static int ShownHeight((int Across, int Upright) window) =>
        Math.Max(1, Math.Min(window.Upright, (int)MathF.Ceiling((window.Across + 1) * Screen.Height / Screen.DesignWidth)));

    /// <summary>The place on the canvas that lies under a place in the window.</summary>
    internal static Vector2 ToCanvas(Vector2 mouse)
    {
        var upright = Raylib.GetScreenHeight();
        var shown = ShownHeight((Raylib.GetScreenWidth(), upright));
        return new Vector2(mouse.X, (upright + shown) / 2f - mouse.Y) * Screen.Height / shown;
    }

    /// <summary>Drawn pixels for each pixel of the screen.</summary>
    internal static float Scale => CanvasSize.Height / Screen.Height;

    static (int Across, int Upright) RealSize => (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>The next frame is made for the window as it is now, even if that changes meanwhile.</summary>
    static void Resize()
    {
        // On Windows a minimized window has no size.
        if (RealSize is not { Across: > 0, Upright: > 0 } size) return;
        _size = size;
        Screen.Width = Screen.Height * size.Across / ShownHeight(size);
    }

    /// <summary>
    /// Shows the list, after the pictures that cameras draw beside it. A cover that is not empty hides it. What looks as in
    /// the last frame stays as it is.
    /// </summary>
    internal static void Draw(QuadList list, IReadOnlyList<Picture> pictures, QuadList cover)
    {
        Input.Listen();
        Draw(pictures);
        var (width, height) = CanvasSize;
        if ((_canvas.Texture.Width, _canvas.Texture.Height) != (width, height))
        {
            if (_canvas.Id != 0) Raylib.UnloadRenderTexture(_canvas);
            _canvas = Raylib.LoadRenderTexture(width, height);
            Changes.Forget();
        }
        var parts = Changes.Find(list, width, height);
        if (parts.Count > 0 || cover.Count > 0) Paint(list, cover, parts);
        // The system may have lost what the window showed, for instance below another one.
        else if (Time.RealNow - _shownAt < 0.5) return;

        // Asking the graphics card takes time, and the colour is seen for a moment only.
        if ((int)(Time.RealNow * 2) != (int)(_shownAt * 2)) Surround.Paint(_edge = FindEdge());
        _shownAt = Time.RealNow;
        Show();
        Input.Listen();
    }

    /// <summary>
    /// Shows the last picture in a window that has another size by now. Windows lets no frame pass while the player pulls at its
    /// edge.
    /// </summary>
    internal static void KeepFilled()
    {
        if (_canvas.Id != 0 && RealSize != _shownSize) Show();
    }

    static void Show()
    {
        _shownSize = RealSize;
        var ((across, upright), shown, canvas) = (_shownSize, ShownHeight(_shownSize), _canvas.Texture);
        var bottom = (upright - shown) / 2;
        var left = _shownSize == _size ? 0 : (across - shown * canvas.Width / canvas.Height) / 2;
        if (shown < upright) Clear(Color.Black);
        else if (left > 0) Clear(_edge);
        Gl.BindFramebuffer(Gl.ReadFramebuffer, _canvas.Id);
        Gl.BlitFramebuffer(0, 0, canvas.Width, canvas.Height, left, bottom, across - left, bottom + shown, Gl.ColorBit,
            canvas.Height == shown ? Gl.Nearest : Gl.Linear);
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
        Raylib.SwapScreenBuffer();
    }

    /// <summary>The colour that lies in the middle of all that are there, whatever stands in front.</summary>
    static Color FindEdge()
    {
        var height = _canvas.Texture.Height;
        Gl.BindFramebuffer(Gl.Framebuffer, _canvas.Id);
        var pixels = Rlgl.ReadScreenPixels(1, height);
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
        var colors = MemoryMarshal.Cast<byte, Rgba>(new Span<byte>(pixels, height * 4));
        colors.Sort(static (a, b) => (a.R + a.G + a.B).CompareTo(b.R + b.G + b.B));
        var middle = colors[height / 2].ToColor();
        Raylib.MemFree(pixels);
        return middle;
    }

    static void Clear(Color color)
    {
        Gl.ClearColor(color.R, color.G, color.B, 1);
        Gl.Clear(Gl.ColorBit);
    }

    static void Draw(IReadOnlyList<Picture> pictures)
    {
        if (_targets.Count > pictures.Count)
            foreach (var gone in _targets.Keys.Except(pictures).ToList())
                if (_targets.Remove(gone, out var target)) Raylib.UnloadRenderTexture(target);
        foreach (var picture in pictures)
        {
            if (!_targets.TryGetValue(picture, out var target)) _targets[picture] = target = Raylib.LoadRenderTexture(picture.Width, picture.Height);
            _renderer!.Draw(picture, target.Id);
        }
    }

    static void Paint(QuadList list, QuadList cover, IReadOnlyList<Changes.Area> parts)
    {
        Gl.BindFramebuffer(Gl.Framebuffer, _canvas.Id);
        Gl.Enable(Gl.ScissorTest);
        foreach (var part in parts) Fill(list, part);
        Gl.Disable(Gl.ScissorTest);
        if (cover.Count > 0)
        {
            Fill(cover, null);
            Changes.Forget();
        }
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
    }

    static void Fill(QuadList list, Changes.Area? part)
    {
        var place = Box.Everywhere;
        if (part is { } area)
        {
            Gl.Scissor(area.Left, area.Bottom, area.Right - area.Left, area.Top - area.Bottom);
            place = new(new Vector2(area.Left, area.Bottom) / Scale, new Vector2(area.Right, area.Top) / Scale);
        }
        Clear(list.Background);
        _renderer!.Draw(list, _canvas.Texture.Width, _canvas.Texture.Height, place);
    }

    /// <summary>Saves what the player sees as a PNG.</summary>
    internal static void SavePicture(string file)
    {
        var (width, height) = (_canvas.Texture.Width, _canvas.Texture.Height);
        Gl.BindFramebuffer(Gl.Framebuffer, _canvas.Id);
        var pixels = Rlgl.ReadScreenPixels(width, height);
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
        using var picture = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque), (nint)pixels);
        Raylib.MemFree(pixels);
        Drawing.SavePng(picture, file);
    }
}
