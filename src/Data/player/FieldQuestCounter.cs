namespace Game;

/// <summary>What the player has done on the tribe map.</summary>
public class FieldQuestCounter
{
    public QuestProgress DailyQuestProgress { get; set; } = new();
    public QuestProgress WeeklyQuestProgress { get; set; } = new();

    /// <summary>By event id.</summary>
    public Dictionary<int, QuestProgress> EventQuestProgress { get; set; } = [];
    public DateTimeOffset UpdateTime { get; set; }
}
