namespace Game;

/// <summary>What one more level of a rune costs.</summary>
public class RuneUpgradeCost
{
    public int Powder { get; set; }
    public int Heart { get; set; }
    public int Rune { get; set; }
}
