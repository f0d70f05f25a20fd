namespace Game;

/// <summary>The player's way through the wasteland.</summary>
public class PostApocalypseUser : BaseUserEvent, IMilestoneModule, IRankingModule, IShopModule, IRollingIAPModule
{
    public PostApocalypseProgress Progress { get; set; } = null!;
    public RankingModule Ranking { get; set; } = null!;
    public MilestoneModule Milestone { get; set; } = null!;
    public ShopModule Shop { get; set; } = null!;
    public RollingIAPModule RollingIAP { get; set; } = null!;
    public int ShopPoint { get; set; }
    public int BubbleTicket { get; set; }
    public int FlowerAmber { get; set; }
}
