namespace Game;

/// <summary>What the player has done today and this week.</summary>
public class DailyCount
{
    // Videos watched for each kind of gift.
    public int Pheromone { get; set; }
    public int Meat { get; set; }
    public int GoldTicket { get; set; }

    public int LootRefreshExchange { get; set; }
    public int FreeBaseMoveCount { get; set; }
    public QuestProgress DailyQuestProgress { get; set; } = new();
    public QuestProgress WeeklyQuestProgress { get; set; } = new();

    /// <summary>By event id.</summary>
    public Dictionary<int, QuestProgress> EventQuestProgress { get; set; } = [];

    /// <summary>Chests of the daily supply that were opened.</summary>
    public int SupplyProgress { get; set; }
    public DateTimeOffset SupplyClaimedTime { get; set; }

    /// <summary>By product.</summary>
    public Dictionary<string, ItemPurchase> WeeklyIapPurchase { get; set; } = [];
    public List<Define.FreeRewardType> FreeRewardClaim { get; set; } = [];
}
