using System.Diagnostics.CodeAnalysis;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Why there is no window in which to say it. Who starts the game by a click sees nothing of what a program writes.</summary>
public static class LastWords
{
    /// <summary>Ends the program.</summary>
    [DoesNotReturn]
    public static unsafe void Say(string title, string text)
    {
        Console.Error.WriteLine(text);
        if (Console.IsErrorRedirected)
        {
            // A script may have started it, where nobody closes the message.
            using var patience = new Timer(_ => Environment.Exit(1), null, TimeSpan.FromMinutes(1), Timeout.InfiniteTimeSpan);
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
        }
        Environment.Exit(1);
    }
}
