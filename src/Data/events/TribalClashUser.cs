namespace Game;

/// <summary>The player's part in the clash of tribes.</summary>
public class TribalClashUser : BaseUserEvent, IRankingModule
{
    public RankingModule Ranking { get; set; } = null!;
}
