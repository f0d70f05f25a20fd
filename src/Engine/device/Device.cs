namespace Engine;

/// <summary>What the machine offers beside drawing and sound.</summary>
public static partial class Device
{
    internal static void Reset() { }
}
