namespace Game;

/// <summary>The player's game on the dice board.</summary>
public class BoardRewardUser : BaseUserEvent, IMilestoneModule, IShopModule, IRollingIAPModule, IRankingModule
{
    public int CurrentPosition { get; set; }
    public int Dice { get; set; }
    public int GoldDice { get; set; }

    /// <summary>What the next reward is multiplied by.</summary>
    public int Multiplier { get; set; }

    /// <summary>Coins waiting on the bank tile.</summary>
    public int Bank { get; set; }
    public int Lap { get; set; }

    /// <summary>Visits, by tile.</summary>
    public Dictionary<int, int> TileCumulative { get; set; } = [];

    public MilestoneModule Milestone { get; set; } = null!;
    public int ShopPoint { get; set; }
    public ShopModule Shop { get; set; } = null!;
    public RollingIAPModule RollingIAP { get; set; } = null!;
    public RankingModule Ranking { get; set; } = null!;
}
