namespace Game;

/// <summary>The player's hunting contest.</summary>
public class BestHunterUser : BaseUserEvent, IMilestoneModule, IShopModule, IRankingModule
{
    public MilestoneModule Milestone { get; set; } = null!;
    public int ShopPoint { get; set; }
    public ShopModule Shop { get; set; } = null!;
    public RankingModule Ranking { get; set; } = null!;
}
