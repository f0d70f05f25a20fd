namespace Engine;

/// <summary>
/// What the system makes of several keys before it is a letter, as of a Korean syllable. Raylib tells of it only when it is
/// finished, and a player who taps a button instead would lose it.
/// </summary>
static partial class InputMethod
{
    /// <summary>May still change with the next key.</summary>
    internal static string Growing { get; private set; } = "";

    /// <summary>What it is by now stands in the text, and the system forgets it.</summary>
    internal static void Finish()
    {
        if (Growing == "") return;
        if (OperatingSystem.IsWindows()) FinishOnWindows();
        else FinishOnX();
        Growing = "";
    }
}
