namespace Game;

/// <summary>What the player has done today and this week.</summary>
public class DailyCount
{
    public QuestProgress DailyQuestProgress { get; set; } = new();
    public QuestProgress WeeklyQuestProgress { get; set; } = new();
    public Dictionary<int, QuestProgress> EventQuestProgress { get; set; } = [];
    public int SupplyProgress { get; set; }
    public DateTimeOffset SupplyClaimedTime { get; set; }
}
