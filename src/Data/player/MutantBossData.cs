namespace Game;

/// <summary>The mutant boss that the player faces.</summary>
public class MutantBossData
{
    public int Level { get; set; }
    public int Hurt { get; set; }
}
