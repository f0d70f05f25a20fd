namespace Game;

/// <summary>All quests of the player.</summary>
public class QuestContainer
{
    public List<QuestItem> Daily { get; set; } = [];
    public List<QuestItem> Weekly { get; set; } = [];
    public List<QuestItem> Main { get; set; } = [];
    public List<EventQuestItem> Event { get; set; } = [];
    public List<QuestItem>? Support { get; set; }

    public LevelPass LevelPass { get; set; } = null!;

    /// <summary>The bonus for a day's quests has been taken.</summary>
    public bool IsDailyClearClaim { get; set; }
    public bool IsWeeklyClearClaim { get; set; }

    public DateTimeOffset DailyLastUpdateTime { get; set; }
    public DateTimeOffset WeeklyLastUpdateTime { get; set; }

    static QuestRepository Sheet => DataRepository.Instance.QuestData;

    /// <summary>Every quest of the sheet, by the ranges of their ids, also those that have come with an update.</summary>
    public void FollowSheet()
    {
        foreach (var (mine, first, last) in new[] { (Daily, 0, 199), (Weekly, 200, 399), (Main, 1000, 1899) })
            foreach (var id in Sheet.ClearData.Keys.Order())
                if (id >= first && id <= last && !mine.Exists(quest => quest.Id == id)) mine.Add(new QuestItem(id));
    }

    public QuestItem? FindQuestId(int id) =>
        Daily.Concat(Weekly).Concat(Main).Concat(Support ?? []).Concat(Event).FirstOrDefault(quest => quest.Id == id);

    /// <summary>Quests of events that still run or are still to come.</summary>
    public List<EventQuestItem> GetAvailableEventQuests() => Event.FindAll(quest =>
        DataRepository.Event.GetEvent(quest.EventId) is { } known && known.EndDate > TimeManager.CurrentTime);

    /// <summary>Quests whose reward is waiting.</summary>
    public List<QuestItem> GetClaimableQuest(User player) =>
        [.. Daily.Concat(Weekly).Concat(Main).Concat(Event).Where(quest => !quest.IsClaim && quest.IsClear(player, Sheet.ClearData))];

    public bool IsReadyDailyReward(User player) => Count(player, player.Quests.Daily) >= Sheet.RequiredDailyClear;

    public bool IsReadyWeeklyReward(User player) => Count(player, player.Quests.Weekly) >= Sheet.RequiredWeeklyClear;

    /// <summary>The bonus for a day's or a week's quests waits to be taken.</summary>
    public bool IsBonusWaiting(User player, bool isDaily) =>
        isDaily ? !IsDailyClearClaim && IsReadyDailyReward(player) : !IsWeeklyClearClaim && IsReadyWeeklyReward(player);

    static int Count(User player, List<QuestItem> quests) => quests.Count(quest => quest.IsAnyClear(player, Sheet.ClearData));
}
