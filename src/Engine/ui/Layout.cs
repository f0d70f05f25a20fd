namespace Engine;

/// <summary>Places what has changed, once a frame before drawing.</summary>
static class Layout
{
    internal static void Step() { }

    internal static void Reset() { }
}
