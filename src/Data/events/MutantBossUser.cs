namespace Game;

/// <summary>The player's raids on the event's mutant boss.</summary>
public class MutantBossUser : BaseUserEvent, IRankingModule, IShopModule, IMilestoneModule
{
    /// <summary>So often each player can try to beat the last boss.</summary>
    public const int LastBossTries = 3;

    public MutantBossData BossData { get; set; } = null!;
    public int BubbleTicket { get; set; }

    /// <summary>Tries made at the last boss. After a victory there is none left.</summary>
    public int LastBossTryCount { get; set; }
    public int BattleCount { get; set; }

    public RankingModule Ranking { get; set; } = null!;
    public int ShopPoint { get; set; }
    public ShopModule Shop { get; set; } = null!;
    public MilestoneModule Milestone { get; set; } = null!;
}
