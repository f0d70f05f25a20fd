namespace Game;

public enum MedalTier
{
    Master = 0,
    Diamond = 1,
    Platinum = 2,
    Gold = 3,
    Silver = 4,
    Bronze = 5,
}

/// <summary>A badge for a place in a ranking.</summary>
public class Medal
{
    /// <summary>A best level brings one for each so many levels.</summary>
    public const int LevelsForOne = 1000;

    /// <summary>The type of the first of these. The others follow it.</summary>
    public const int FirstOfLevels = 20000;

    public int Id { get; set; }
    public int Type { get; set; }
    public MedalTier Tier { get; set; }
}
