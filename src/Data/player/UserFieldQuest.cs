namespace Game;

/// <summary>The quests of the tribe map.</summary>
public class UserFieldQuest
{
    public FieldQuestCounter QuestCounter { get; set; } = new();
}
