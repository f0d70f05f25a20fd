using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>What the system makes of several keys before it is a letter, as of a Korean syllable.</summary>
static unsafe class InputMethod
{
    static Box? _caret;

    /// <summary>Works only while a text is edited, and shows its list beside the caret.</summary>
    internal static void Follow()
    {
        var caret = TextInput.Caret;
        if (caret == _caret && caret != null == SDL_TextInputActive(Window.Handle)) return;
        _caret = caret;
        if (caret is not { } box)
        {
            SDL_StopTextInput(Window.Handle);
            return;
        }
        var (from, to) = (Window.FromCanvas(new(box.Min.X, box.Max.Y)), Window.FromCanvas(new(box.Max.X, box.Min.Y)));
        var area = new SDL_Rect { x = (int)from.X, y = (int)from.Y, w = (int)(to.X - from.X), h = (int)(to.Y - from.Y) };
        SDL_SetTextInputArea(Window.Handle, &area, 0);
        SDL_StartTextInput(Window.Handle);
    }

    /// <summary>What has grown stands in the text as it is by now, and the system forgets it.</summary>
    internal static void Finish()
    {
        if (Input.Growing != "" && Loop.HasWindow) SDL_StopTextInput(Window.Handle);
    }
}
