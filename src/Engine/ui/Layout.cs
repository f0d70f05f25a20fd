namespace Engine;

/// <summary>Places what has changed, once a frame before drawing.</summary>
static class Layout
{
    internal static void Step() { }

    internal static void Rebuild(Rect rect) { }

    /// <summary>Its content wants another size than before.</summary>
    internal static void Changed(Rect rect) { }

    internal static void Reset()
    {
        Canvas.Reset();
        Screen.Reset();
    }
}
