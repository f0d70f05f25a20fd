using Raylib_cs;

namespace Engine;

/// <summary>Hands on what the player does with mouse and keyboard.</summary>
static class Player
{
    static readonly Dictionary<KeyboardKey, Key> Keys =
        Enum.GetValues<Key>().SelectMany(key => CodesOf(key), (key, code) => (key, code)).ToDictionary(pair => pair.code, pair => pair.key);

    static readonly IReadOnlyDictionary<Key, Key> Printed = KeyboardLayout.Read();

    static Vector2 _mouse, _mouseBefore, _pressedAt;
    static MouseCursor _pointer;

    /// <summary>The player has closed the window. The system tells it only until it is asked for news again.</summary>
    internal static bool HasLeft { get; set; }

    /// <summary>With it, Enter is the other key for the whole screen.</summary>
    static bool IsAltHeld => Array.Exists(CodesOf(Key.Alt), code => Raylib.IsKeyDown(code));

    static KeyboardKey[] CodesOf(Key key) => key switch
    {
        Key.Shift => [KeyboardKey.LeftShift, KeyboardKey.RightShift],
        Key.Control => [KeyboardKey.LeftControl, KeyboardKey.RightControl],
        Key.Alt => [KeyboardKey.LeftAlt, KeyboardKey.RightAlt],
        Key.Command => [KeyboardKey.LeftSuper, KeyboardKey.RightSuper],
        Key.Enter => [KeyboardKey.Enter, KeyboardKey.KpEnter],
        _ => [Enum.Parse<KeyboardKey>(key.ToString())],
    };

    /// <summary>Asks the system for news. It forgets what it told before, so everything has to be read each time.</summary>
    internal static void Poll()
    {
        Raylib.PollInputEvents();
        Read();
    }

    /// <summary>
    /// Where the mouse rests, its pointer tells what a click would do. Raylib keeps each pointer that it has ever shown, so what
    /// the mouse only passes changes nothing.
    /// </summary>
    internal static void ShapePointer()
    {
        var isResting = _mouse == _mouseBefore;
        _mouseBefore = _mouse;
        if (!isResting) return;
        var pointer = Touches.Hovered?.Get<Control>() switch
        {
            not { IsOn: true } => MouseCursor.Default,
            TextInput => MouseCursor.IBeam,
            _ => MouseCursor.PointingHand
        };
        if (pointer != _pointer) Raylib.SetMouseCursor(_pointer = pointer);
    }

    static void Read()
    {
        HasLeft |= Raylib.WindowShouldClose();
        LeftButton.Look();
        // A click may be over within a frame. All else has a frame of its own, at its own place, and what the mouse does after it waits.
        while (LeftButton.News.TryPeek(out var news) && (!Input.HasClick || !news.IsDown && news.At == _pressedAt))
        {
            LeftButton.News.Dequeue();
            Input.Move(Window.ToCanvas(news.At));
            if (news.IsDown) Input.Press(Window.ToCanvas(_pressedAt = news.At));
            else Input.Release();
        }
        // A script may hold the pointer elsewhere, so only a mouse that really moved takes it over.
        var mouse = Raylib.GetMousePosition();
        if (mouse != _mouse && !Input.HasClick)
        {
            Input.Move(Window.ToCanvas(mouse));
            _mouse = mouse;
        }
        if (Raylib.GetMouseWheelMove() is var notches and not 0) Input.Scroll(notches);

        // Before the key that has finished them.
        Input.Type(InputMethod.Read());
        Input.Grow(InputMethod.Growing);
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            if (System.Text.Rune.IsValid(letter)) Input.Type(new System.Text.Rune(letter).ToString());

        // A key that went down and up again within one frame counts too.
        for (var code = Raylib.GetKeyPressed(); code != 0; code = Raylib.GetKeyPressed())
            if (Keys.TryGetValue((KeyboardKey)code, out var key)) Input.Strike(key == Key.Enter && IsAltHeld ? Key.F11 : Printed.GetValueOrDefault(key, key));
        foreach (var (code, key) in Keys)
        {
            if (Raylib.IsKeyDown(code)) Input.Hold(Printed.GetValueOrDefault(key, key));
            // Held down in a text, a key repeats.
            if (key is >= Key.Backspace and <= Key.PageDown && Raylib.IsKeyPressedRepeat(code)) Input.Strike(key);
        }
    }
}
