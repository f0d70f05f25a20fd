namespace Game;

/// <summary>What the player has done on the tribe map.</summary>
public class FieldQuestCounter
{
    public QuestProgress DailyQuestProgress { get; set; } = new();
    public QuestProgress WeeklyQuestProgress { get; set; } = new();
}
