namespace Game;

/// <summary>The player's resource week.</summary>
public class ResourceWeekUser : BaseUserEvent, IRankingModule
{
    public RankingModule Ranking { get; set; } = null!;
    public Dictionary<Define.ItemType, int> BonusItems { get; set; } = [];
}
