namespace Game;

public interface IRankingModule
{
    RankingModule Ranking { get; set; }
}

/// <summary>The player's place in an event's ranking.</summary>
public class RankingModule
{
    public bool IsClaimReward { get; set; }
    public double Score { get; set; }

    /// <summary>The final reward for the player's own rank.</summary>
    public Item[]? Rewards { get; set; }

    /// <summary>The final reward for the tribe's rank.</summary>
    public Item[]? BonusRewards { get; set; }
}
