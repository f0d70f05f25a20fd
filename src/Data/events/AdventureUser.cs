namespace Game;

/// <summary>The player's adventure.</summary>
public class AdventureUser : BaseUserEvent, IRankingModule, IMilestoneModule
{
    public int Stage { get; set; }
    public int MaxScore { get; set; }

    /// <summary>Tries made at the last stage.</summary>
    public int FinalTry { get; set; }

    /// <summary>The tries at the last stage are used up, and a further one costs more.</summary>
    public bool IsCostly(AdventureData rules) => FinalTry >= rules.FinalTryMaxCount;

    /// <summary>Coins for the next game.</summary>
    public int GetPrice(AdventureData rules) => IsCostly(rules) ? rules.ExceedFinalTryMaxCost : 1;

    /// <summary>The last board too: no game can bring more.</summary>
    public bool IsAllClear(AdventureData rules) => Stage == rules.TripleTileMaxStage && MaxScore == rules.FullScore(Stage);

    public RankingModule Ranking { get; set; } = null!;
    public MilestoneModule Milestone { get; set; } = null!;
}
