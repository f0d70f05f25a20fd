using SDL;
using static SDL.SDL3;
using static SDL.SDL_EventType;
using static SDL.SDL_SystemCursor;

namespace Engine;

/// <summary>Hands on what the player does with mouse and keyboard.</summary>
static unsafe class MouseAndKeys
{
    /// <summary>By what is printed on them, wherever a keyboard has it.</summary>
    static readonly Dictionary<SDL_Keycode, Key> Keys =
        Enum.GetValues<Key>().SelectMany(key => NamesOf(key), (key, name) => (Code: Enum.Parse<SDL_Keycode>("SDLK_" + name), key))
            .ToDictionary(pair => pair.Code, pair => pair.key);

    static readonly Dictionary<SDL_Scancode, Key> Held = [];
    static readonly Dictionary<SDL_SystemCursor, nint> Pointers = [];
    static SDL_SystemCursor _pointer;
    static Vector2 _pressPlace;

    static string[] NamesOf(Key key) => key switch
    {
        Key.Shift => ["LSHIFT", "RSHIFT"],
        Key.Control => ["LCTRL", "RCTRL"],
        Key.Alt => ["LALT", "RALT"],
        Key.Command => ["LGUI", "RGUI"],
        Key.Enter => ["RETURN", "KP_ENTER"],
        >= Key.One and <= Key.Eight => [$"{key - Key.One + 1}"],
        _ => [key.ToString().ToUpperInvariant()],
    };

    /// <summary>Takes what has happened, in its order, and leaves the rest to the next frame when this one has had its click.</summary>
    internal static void Read()
    {
        // Also those that are let go now: Control goes up with the letter.
        foreach (var key in Held.Values) Input.Hold(key);
        SDL_Event news;
        while (Next(&news, SDL_EventAction.SDL_PEEKEVENT) && HasRoom(news) && Next(&news, SDL_EventAction.SDL_GETEVENT)) Take(news);
    }

    static bool Next(SDL_Event* news, SDL_EventAction action) => SDL_PeepEvents(news, 1, action, (uint)SDL_EVENT_FIRST, (uint)SDL_EVENT_LAST) > 0;

    /// <summary>
    /// A frame knows what happened in it, but not what came first. So all that a click, or a key such as Backspace, would change has a
    /// frame of its own; only the click itself may be over within one.
    /// </summary>
    static bool HasRoom(in SDL_Event news) => news.Type switch
    {
        SDL_EVENT_MOUSE_MOTION or SDL_EVENT_WINDOW_MOUSE_LEAVE or SDL_EVENT_MOUSE_BUTTON_DOWN => !Input.HasClick,
        SDL_EVENT_MOUSE_BUTTON_UP => !Input.HasClick || PlaceOf(news.button) == _pressPlace,
        SDL_EVENT_KEY_DOWN => !IsStroke(news.key) || !Input.HasTyped && !Input.HasStroke,
        SDL_EVENT_TEXT_INPUT => !Input.HasStroke,
        _ => true,
    };

    /// <summary>Repeats come faster than slow frames, and would pile up.</summary>
    static bool IsStroke(in SDL_KeyboardEvent news) => !news.repeat && Keys.TryGetValue(news.key, out var key) && Input.IsStroke(key);

    static void Take(in SDL_Event news)
    {
        switch (news.Type)
        {
            case SDL_EVENT_QUIT:
                Loop.Quit();
                break;
            case SDL_EVENT_MOUSE_MOTION:
                Input.Move(Window.ToCanvas(new(news.motion.x, news.motion.y)));
                break;
            case SDL_EVENT_WINDOW_MOUSE_LEAVE:
                Input.Move(-Screen.Size);
                break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN when news.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Input.Press(Window.ToCanvas(_pressPlace = PlaceOf(news.button)), Window.TimeOf(news.button.timestamp));
                break;
            case SDL_EVENT_MOUSE_BUTTON_UP when news.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Input.Move(Window.ToCanvas(PlaceOf(news.button)));
                Input.Release();
                break;
            case SDL_EVENT_MOUSE_WHEEL:
                Input.Scroll(news.wheel.y);
                break;
            case SDL_EVENT_TEXT_EDITING:
                Input.Grow(news.edit.GetText() ?? "");
                break;
            case SDL_EVENT_TEXT_INPUT:
                Input.Type(news.text.GetText() ?? "");
                break;
            case SDL_EVENT_KEY_DOWN:
                Press(news.key);
                break;
            case SDL_EVENT_KEY_UP:
                Held.Remove(news.key.scancode);
                break;
        }
    }

    static void Press(in SDL_KeyboardEvent news)
    {
        if (!Keys.TryGetValue(news.key, out var key)) return;
        Held[news.scancode] = key;
        // With Alt, Enter is the other key for the whole screen.
        if (key == Key.Enter && (news.mod & SDL_Keymod.SDL_KMOD_ALT) != 0) key = Key.F11;
        // Held down in a text, a key repeats.
        if (!news.repeat || key is >= Key.Backspace and <= Key.PageDown) Input.Strike(key);
    }

    static Vector2 PlaceOf(in SDL_MouseButtonEvent button) => new(button.x, button.y);

    /// <summary>The pointer tells what a click would do.</summary>
    internal static void ShapePointer()
    {
        var pointer = Touches.Hovered?.Get<Control>() switch
        {
            not { IsOn: true } => SDL_SYSTEM_CURSOR_DEFAULT,
            TextInput => SDL_SYSTEM_CURSOR_TEXT,
            _ => SDL_SYSTEM_CURSOR_POINTER,
        };
        if (pointer == _pointer) return;
        if (!Pointers.TryGetValue(_pointer = pointer, out var shape)) Pointers[pointer] = shape = (nint)SDL_CreateSystemCursor(pointer);
        SDL_SetCursor((SDL_Cursor*)shape);
    }
}
