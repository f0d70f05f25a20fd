namespace Engine;

/// <summary>Pointer, touches and keys as they stand in this frame.</summary>
public static partial class Input
{
    internal static void Step() { }

    internal static void Reset() { }
}
