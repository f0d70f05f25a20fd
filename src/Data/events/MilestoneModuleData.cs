namespace Game;

public interface IMilestoneModuleData
{
    string MilestoneRewardTag { get; set; }
    MilestoneModuleData MilestoneData { get; set; }
}

public interface IThemeMilestoneModuleData
{
    Dictionary<int, IMilestoneModuleData> ThemeMilestone { get; set; }
}

/// <summary>The passes and quests that an event offers; each event has only some of them.</summary>
public class MilestoneModuleData
{
    public List<int>? LevelPassExpData { get; set; }
    public List<LevelPassData>? LevelPassData { get; set; }
    public List<int>? DailyStoneExpData { get; set; }
    public List<LevelPassData>? DailyStoneData { get; set; }
    public List<int>? PeriodStoneExpData { get; set; }
    public List<LevelPassData>? PeriodStoneData { get; set; }

    // By quest id.
    public Dictionary<int, QuestRepository.QuestClearData>? DailyQuestClearData { get; set; }
    public Dictionary<int, QuestRepository.QuestRewardData[]>? DailyQuestRewardData { get; set; }
    public Dictionary<int, QuestRepository.QuestClearData>? PeriodQuestClearData { get; set; }
    public Dictionary<int, QuestRepository.QuestRewardData[]>? PeriodQuestRewardData { get; set; }
}
