namespace Engine;

/// <summary>One finger on the glass, or the mouse while its left button is held.</summary>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta);

/// <summary>Pointer, touches and keys as they stand in this frame. A unit is a screen pixel, 1/2688 of the window's height.</summary>
public static class Input
{
    /// <summary>The finger movement that one notch of the wheel stands for.</summary>
    const float Notch = 60;

    static readonly HashSet<Key> HeldKeys = [], PressedKeys = [], NextHeld = [], NextPressed = [];
    static (bool Down, bool Held, bool Up, Vector2 Position, float Pinch, string Typed, string Growing) _next;

    /// <summary>When the press was made that is on its way, or waits for something to come to rest.</summary>
    static double? _pressedAt;

    /// <summary>The pointer went down in this frame. It may have come up again in the same one.</summary>
    public static bool Down { get; private set; }

    public static bool Held { get; private set; }

    public static bool Up { get; private set; }

    /// <summary>Of the pointer, from the lower left corner.</summary>
    public static Vector2 Position { get; private set; }

    public static int TouchCount => Touches.Length;

    public static Touch[] Touches { get; private set; } = [];

    internal static bool IsWaiting => _pressedAt != null;

    /// <summary>When the player has pressed, in seconds of real time.</summary>
    internal static double PressedAt { get; private set; }

    /// <summary>How far two fingers moved apart in this frame; the wheel counts as fingers too.</summary>
    public static float Pinch { get; internal set; }

    /// <summary>What was typed in this frame.</summary>
    public static string Typed { get; private set; } = "";

    /// <summary>What an input method is still at, as a Korean syllable. It follows what was typed.</summary>
    public static string Growing { get; private set; } = "";

    internal static bool HasGrown { get; private set; }

    public static bool PointerOverUi => Engine.Touches.PointerOverUi;

    /// <summary>Pressed in this frame. In a text, a key that is held down repeats.</summary>
    public static bool KeyDown(Key key) => PressedKeys.Contains(key);

    public static bool KeyHeld(Key key) => HeldKeys.Contains(key);

    // --- What the player does, or a test in his place. It counts in the next frame.

    /// <param name="time">When, in seconds of real time. A slow frame hears of it late.</param>
    public static void Press(Vector2 at, double? time = null)
    {
        _next = _next with { Down = true, Held = true, Position = at };
        _pressedAt = time;
    }

    public static void Move(Vector2 to) => _next.Position = to;

    public static void Release()
    {
        _next.Up |= _next.Held;
        _next.Held = false;
    }

    /// <summary>The pointer has gone down or up since the last frame.</summary>
    internal static bool HasClick => _next.Down || _next.Up;

    internal static bool HasTyped => _next.Typed != "";

    internal static bool HasStroke => NextPressed.Any(IsStroke);

    /// <summary>The key writes no letter, and what it does depends on those before it, as with Backspace or a shortcut.</summary>
    internal static bool IsStroke(Key key) =>
        key <= Key.PageDown || IsShortcut(key) || key is >= Key.A and <= Key.Z && NextHeld.Concat(NextPressed).Any(IsShortcut);

    static bool IsShortcut(Key held) => held is Key.Control or Key.Command;

    /// <summary>Turns the wheel; away from the player is positive and moves the fingers apart.</summary>
    public static void Scroll(float notches) => _next.Pinch += notches * Notch;

    public static void Type(string text) => _next.Typed += text;

    /// <summary>Stays until it changes.</summary>
    public static void Grow(string text) => _next.Growing = text;

    /// <summary>Whoever has taken it keeps it as it is.</summary>
    internal static void FinishGrowing()
    {
        InputMethod.Finish();
        Growing = _next.Growing = "";
    }

    /// <summary>Presses a key for one frame.</summary>
    public static void Strike(Key key) => NextPressed.Add(key);

    /// <summary>Keeps a key down for one more frame.</summary>
    public static void Hold(Key key) => NextHeld.Add(key);

    internal static void Step()
    {
        if (Loop.HasWindow) MouseAndKeys.Read();
        var before = Position;
        HasGrown = _next.Growing != Growing;
        (Down, Held, Up, Position, Pinch, Typed, Growing) = _next;
        _next = (false, Held, false, Position, 0, "", Growing);
        if (Down) Await();

        Touches = Held || Down ? [new Touch(0, Position, Down ? Vector2.Zero : Position - before)] : [];

        PressedKeys.Clear();
        PressedKeys.UnionWith(NextPressed);
        HeldKeys.Clear();
        HeldKeys.UnionWith(NextHeld);
        HeldKeys.UnionWith(NextPressed);
        NextPressed.Clear();
        NextHeld.Clear();
    }

    /// <summary>What moves is touched when it has come to rest.</summary>
    static void Await()
    {
        PressedAt = _pressedAt ??= Time.RealNow;
        if (Engine.Touches.IsMoving(Position))
        {
            (_next.Down, _next.Held, _next.Up) = (Down, Held, Up);
            Down = Held = Up = false;
        }
        else _pressedAt = null;
    }

    internal static void Reset()
    {
        _pressedAt = null;
        _next = (false, false, false, default, 0, "", "");
        NextPressed.Clear();
        NextHeld.Clear();
        Touches = [];
        (Down, Held, Up, Position, Pinch, Typed, Growing) = _next;
        PressedKeys.Clear();
        HeldKeys.Clear();
    }
}
