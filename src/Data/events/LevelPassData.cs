namespace Game;

/// <summary>One row of a pass.</summary>
public class LevelPassData
{
    public LevelPassTierType Tier { get; set; }

    /// <summary>The rewards of each level.</summary>
    public Item[][] RewardTable { get; set; } = [];
}
