namespace Game;

/// <summary>What the player should do next.</summary>
public partial class GameManager
{
    /// <summary>The way that the main quests recommend: each step is a quest and the level that it should have by then.</summary>
    static readonly (int Quest, int Level)[] RecommendedWay =
    [
        (1004, 3), (1003, 1), (1007, 1), (1004, 4), (1002, 1), (1007, 2), (1010, 1), (1001, 1), (1002, 2), (1010, 2), (1002, 3), (1010, 3),
        (1002, 4), (1010, 4), (1000, 1), (1008, 1), (QuestItem.AccountLink, 0), (1000, 2), (1008, 2), (1000, 3), (1008, 3), (1000, 4), (1008, 4),
    ];

    /// <summary>Asked after every reply, so a quest that the record or the sheet lacks is passed over.</summary>
    public QuestItem? GetRecommendQuest()
    {
        foreach (var (id, level) in RecommendedWay)
            if (Me.Quests.FindQuestId(id) is { } quest && DataRepository.Instance.QuestData.ClearData.ContainsKey(id)
                && (id == QuestItem.AccountLink ? !quest.IsClaim : quest.Level < level)) return quest;
        return null;
    }
}
