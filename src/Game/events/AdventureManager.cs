namespace Game;

/// <summary>The tile-matching game.</summary>
public class AdventureManager : Component
{
    /// <summary>Lets the server play the stage again.</summary>
    public int RandomSeed { get; private set; }
}
