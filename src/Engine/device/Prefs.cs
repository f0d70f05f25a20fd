namespace Engine;

/// <summary>Small values that outlive the program.</summary>
public static partial class Prefs
{
    internal static void Load() { }

    internal static void Flush() { }

    internal static void Reset() { }
}
