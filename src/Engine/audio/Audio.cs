namespace Engine;

/// <summary>The sound device and its channels.</summary>
public static partial class Audio
{
    internal static void Reset() { }
}
