namespace Engine;

/// <summary>Turns the visible scene into one list of quads and hands it to the window, if there is one.</summary>
public static partial class Drawing
{
    static readonly QuadList List = new();

    /// <summary>What the scene shows now, from back to front.</summary>
    public static ReadOnlySpan<Quad> Quads => List.Quads;

    /// <summary>Saves what the player sees as a PNG, with or without a window.</summary>
    public static void SavePicture(string file) { }

    internal static void Step() { }

    internal static void Reset() { }
}
