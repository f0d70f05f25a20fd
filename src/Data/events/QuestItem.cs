namespace Game;

/// <summary>How far the player is with one quest. What it counts is read from the player's own counters.</summary>
public class QuestItem
{
    /// <summary>The main quest that asks for a linked account.</summary>
    public const int AccountLink = 1013;

    public QuestItem() { }

    public QuestItem(int id) => Id = id;

    /// <summary>Its range decides where the count comes from.</summary>
    public int Id { get; set; }

    /// <summary>Goals reached and claimed.</summary>
    public int Level { get; set; }

    /// <summary>Every reward has been taken.</summary>
    public bool IsClaim { get; set; }

    public QuestRepository.QuestClearData? GetClearData(Dictionary<int, QuestRepository.QuestClearData> clearData) =>
        clearData.GetValueOrDefault(Id);

    /// <summary>What the present goal gives.</summary>
    public QuestRepository.QuestRewardData? GetRewardData(Dictionary<int, QuestRepository.QuestRewardData[]> rewardData) =>
        rewardData.TryGetValue(Id, out var rewards) ? rewards[Math.Min(Level, rewards.Length - 1)] : null;

    public bool IsLastLevel(Dictionary<int, QuestRepository.QuestClearData> clearData) =>
        Level >= clearData[Id].ClearValues.Length - 1;

    public bool IsClear(User player, Dictionary<int, QuestRepository.QuestClearData> clearData, int? eventId = null)
    {
        // A quest can outlive its entry in the sheets; then nobody can finish it.
        if (GetClearData(clearData) is not { } clear) return false;
        return GetProgress(player, clearData, eventId) >= clear.ClearValues[Math.Min(Level, clear.ClearValues.Length - 1)];
    }

    /// <summary>Whether at least one of its goals has been reached.</summary>
    public bool IsAnyClear(User player, Dictionary<int, QuestRepository.QuestClearData> clearData) =>
        Level > 0 || IsClaim || IsClear(player, clearData);

    public int GetProgress(User player, Dictionary<int, QuestRepository.QuestClearData> clearData, int? eventId = null)
    {
        if (GetClearData(clearData) is not { } clear) return 0;

        var isField = clear.ConditionType != QuestConditionType.TRIBE_PURCHASE_SHOP;
        switch (Id)
        {
            // The tribe field counts by itself, and its quests show what it counted even when claimed.
            case >= 100 and < 200:
                return (isField ? GetFieldCounter(player).DailyQuestProgress : player.DailyCount.DailyQuestProgress)
                    .GetProgress(clear.ConditionType);
            case >= 300 and < 400:
                return (isField ? GetFieldCounter(player).WeeklyQuestProgress : player.DailyCount.WeeklyQuestProgress)
                    .GetProgress(clear.ConditionType);
        }

        var progress = Id switch
        {
            >= 0 and < 100 => player.DailyCount.DailyQuestProgress.GetProgress(clear),
            >= 200 and < 300 => player.DailyCount.WeeklyQuestProgress.GetProgress(clear),
            >= 1000 and < 10000 when eventId is { } id =>
                player.DailyCount.EventQuestProgress.GetValueOrDefault(id)?.GetProgress(clear) ?? 0,
            >= 1000 and < 10000 => MainQuestProgress.Get(player, clear),
            _ => 0,
        };
        return IsClaim ? Math.Max(progress, clear.ClearValues[^1]) : progress;
    }

    static FieldQuestCounter GetFieldCounter(User player) => player.UserFieldQuest.QuestCounter;
}

/// <summary>A quest that belongs to an event.</summary>
public class EventQuestItem : QuestItem
{
    public EventQuestItem() { }

    public EventQuestItem(int id, int eventId) : base(id) => EventId = eventId;

    public int EventId { get; set; }
}
