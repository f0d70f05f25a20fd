using System.Text;

namespace Engine;

/// <summary>One finger on the glass, or the mouse while its left button is held.</summary>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta);

/// <summary>Pointer, touches and keys as they stand in this frame. A unit is a screen pixel, 1/2688 of the window's height.</summary>
public static partial class Input
{
    /// <summary>What one notch of the wheel counts as finger movement.</summary>
    const float Notch = 60;

    static readonly HashSet<Key> HeldKeys = [], PressedKeys = [];
    static readonly StringBuilder Text = new();
    static Pending _next;
    static Vector2 _last;

    /// <summary>What has arrived since the last frame.</summary>
    struct Pending
    {
        internal bool Down, Up, Held;
        internal Vector2 Position;
        internal float Pinch;
        internal string Typed;
        internal List<Key>? Keys;
    }

    /// <summary>The pointer went down in this frame. It may have come up again in the same one.</summary>
    public static bool Down { get; private set; }

    public static bool Held { get; private set; }

    public static bool Up { get; private set; }

    /// <summary>Of the pointer, from the lower left corner.</summary>
    public static Vector2 Position { get; private set; }

    public static int TouchCount => Touches.Length;

    public static Touch[] Touches { get; private set; } = [];

    /// <summary>How far two fingers moved apart in this frame; the wheel counts as fingers too.</summary>
    public static float Pinch { get; private set; }

    /// <summary>What was typed in this frame.</summary>
    public static string Typed { get; private set; } = "";

    public static bool KeyDown(Key key) => PressedKeys.Contains(key);

    public static bool KeyHeld(Key key) => HeldKeys.Contains(key);

    // --- What a player does, for tests and for the window

    public static void Press(Vector2 at)
    {
        _next.Position = at;
        _next.Down = _next.Held = true;
    }

    public static void Move(Vector2 to) => _next.Position = to;

    public static void Release()
    {
        _next.Up |= _next.Held;
        _next.Held = false;
    }

    /// <summary>Turns the wheel; away from the player is positive.</summary>
    public static void Scroll(float notches) => _next.Pinch += notches * Notch;

    public static void Type(string text) => _next.Typed += text;

    /// <summary>Presses a key and lets it go in the next frame.</summary>
    public static void Strike(Key key) => (_next.Keys ??= []).Add(key);

    internal static void Step()
    {
        Down = _next.Down;
        Up = _next.Up;
        Held = _next.Held;
        Position = _next.Position;
        Pinch = _next.Pinch;
        Typed = _next.Typed ?? "";
        Touches = Held || Down ? [new Touch(0, Position, Down ? Vector2.Zero : Position - _last)] : [];
        _last = Position;
        PressedKeys.Clear();
        HeldKeys.Clear();
        if (_next.Keys != null) PressedKeys.UnionWith(_next.Keys);
        HeldKeys.UnionWith(PressedKeys);
        _next = new Pending { Held = Held, Position = Position };
    }

    internal static void Reset()
    {
        _next = default;
        Step();
        _last = default;
    }
}
