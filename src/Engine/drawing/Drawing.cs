namespace Engine;

/// <summary>Turns the visible scene into one list of quads and hands it to the window, if there is one.</summary>
public static partial class Drawing
{
    internal static void Step() { }

    internal static void Reset() { }
}
