namespace Engine;

/// <summary>The window in canvas units. Its height is always the same, its width follows the window's shape.</summary>
public static class Screen
{
    public const float Height = 2688;

    /// <summary>Of the narrowest window that the design is made for.</summary>
    public const float DesignWidth = 1242;

    public static float Width
    {
        get;
        internal set
        {
            if (field == value) return;
            field = value;
            Canvas.ScreenChanged();
        }
    } = DesignWidth;

    public static Vector2 Size => new(Width, Height);

    internal static void Reset() => Width = DesignWidth;
}
