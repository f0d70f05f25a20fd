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
    /// <summary>The type of the one for the first thousand levels, after which there is another for each thousand.</summary>
    public const int FirstOfLevels = 20000, LevelsForOne = 1000;

    public int Id { get; set; }
    public int Type { get; set; }
    public MedalTier Tier { get; set; }
}
