namespace Game;

/// <summary>The quests of the tribe map.</summary>
public class UserFieldQuest
{
    public string UserId { get; set; } = "";
    public FieldQuestCounter QuestCounter { get; set; } = new();
}
