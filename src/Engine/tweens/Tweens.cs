namespace Engine;

/// <summary>All running tweens.</summary>
public static partial class Tweens
{
    internal static void Step() { }

    internal static void Reset() { }
}
