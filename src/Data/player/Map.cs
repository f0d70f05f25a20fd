namespace Game;

/// <summary>The player's field.</summary>
public class Map
{
    const int LastLevel = 4;

    public int Level { get; set; }
    public MapRecord Record { get; set; } = new();

    /// <summary>The level for tables that know no more maps than there are.</summary>
    public int GetSafeLevel() => Math.Min(Level, LastLevel);
}
