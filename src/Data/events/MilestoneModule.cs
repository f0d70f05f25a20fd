namespace Game;

public interface IMilestoneModule
{
    MilestoneModule Milestone { get; set; }
}

/// <summary>The player's passes and quests of one event.</summary>
public class MilestoneModule
{
    public LevelPass? LevelPass { get; set; }
    public LevelPass? DailyStone { get; set; }
    public LevelPass? PeriodStone { get; set; }
    public List<QuestItem>? DailyQuest { get; set; }
    public List<QuestItem>? PeriodQuest { get; set; }

    /// <summary>Quests whose reward is waiting; nothing when the event has no such quests.</summary>
    public List<QuestItem>? GetClaimableQuest(User player, int eventId, MilestoneModuleData data, bool isDaily)
    {
        var clearData = isDaily ? data.DailyQuestClearData : data.PeriodQuestClearData;
        return (isDaily ? DailyQuest : PeriodQuest)?.FindAll(quest =>
            !quest.IsClaim && quest.IsClear(player, clearData!, eventId));
    }

    /// <summary>The event's quests that count this, daily ones first.</summary>
    public List<QuestItem> FindAllQuestType(MilestoneModuleData data, QuestConditionType type)
    {
        return [.. Find(DailyQuest, data.DailyQuestClearData), .. Find(PeriodQuest, data.PeriodQuestClearData)];

        IEnumerable<QuestItem> Find(List<QuestItem>? quests, Dictionary<int, QuestRepository.QuestClearData>? clearData) =>
            clearData is null ? [] : (quests ?? []).Where(quest => clearData[quest.Id].ConditionType == type);
    }
}
