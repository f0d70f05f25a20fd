namespace Server;

/// <summary>What quests count, for the day, the week and every running event.</summary>
public static class Counters
{
    static IEnumerable<QuestProgress> Periods(User player) =>
        [player.DailyCount.DailyQuestProgress, player.DailyCount.WeeklyQuestProgress, .. player.DailyCount.EventQuestProgress.Values];

    public static void Add(User player, QuestConditionType condition, int amount = 1)
    {
        foreach (var period in Periods(player)) period.AddProgress(condition, amount);
    }

    public static void AddUse(User player, Define.ItemType type, int amount)
    {
        foreach (var period in Periods(player)) period.AddProgress(type, amount);
    }
}
