namespace Game;

/// <summary>The constants of the whole game.</summary>
public static partial class Define
{
}
