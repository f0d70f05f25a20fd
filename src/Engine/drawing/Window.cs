namespace Engine;

public sealed class WindowOptions
{
    public string Title { get; init; } = "";
}

/// <summary>The window on the player's desktop, which drives the loop.</summary>
public static class Window
{
    /// <summary>Opens the window, calls <paramref name="start"/> and runs frames until the program ends.</summary>
    public static void Run(WindowOptions options, Action start) { }
}
