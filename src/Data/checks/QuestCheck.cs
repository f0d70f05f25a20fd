namespace Game;

/// <summary>Rules of the "quest", "attendance" and "supply" sheets.</summary>
static class QuestCheck
{
    const int SupportQuest = 1900;

    /// <summary>For things in the row of a quest, beside its points.</summary>
    const int Places = 3;

    /// <summary>Main quests that the guide at home walks through, with the goals that it expects.</summary>
    static readonly (int Id, int Goals)[] Guide =
        [(1004, 5), (1003, 2), (1007, 3), (1002, 5), (1010, 5), (1001, 2), (1000, 5), (1008, 5), (QuestItem.AccountLink, 1)];

    public static void Run(QuestRepository data, Faults faults)
    {
        CheckQuests(data.ClearData, data.RewardData, nameof(data.ClearData), faults);
        foreach (var (id, goals) in Guide)
            faults.Require(data.ClearData.GetValueOrDefault(id)?.ClearValues.Length >= goals, $"{nameof(data.ClearData)}.{id}",
                $"the guide needs it with {goals} goals");

        var support = data.RewardData.GetValueOrDefault(SupportQuest) ?? [];
        faults.RequireLength(support.Length, 8, $"{nameof(data.RewardData)}.{SupportQuest}");
        foreach (var (row, reward) in support.Index())
            faults.Require(reward.Items.Length == 2 || reward.Items.Length == 1 && row is not (1 or 7),
                $"{nameof(data.RewardData)}.{SupportQuest}[{row}]", "has places for two items, and rows 2 and 8 fill both");

        faults.RequirePass(data.LevelPassProgress, data.LevelPassData, nameof(data.LevelPassData), tiers: 3);
        CheckBonus(data.DailyClearReward, data.RequiredDailyClear, 0, "Daily");
        CheckBonus(data.WeeklyClearReward, data.RequiredWeeklyClear, 200, "Weekly");

        void CheckBonus(QuestRepository.QuestRewardData? reward, int required, int firstId, string period)
        {
            faults.Require(reward?.Items.Length >= 2, $"{period}ClearReward", "needs two items");
            var quests = data.ClearData.Keys.Count(id => id >= firstId && id < firstId + 200);
            faults.Require(required >= 1 && required <= quests, $"Required{period}Clear", $"there are {quests} such quests");
        }
    }

    public static void CheckQuests(Dictionary<int, QuestRepository.QuestClearData> clearData,
        Dictionary<int, QuestRepository.QuestRewardData[]>? rewardData, string key, Faults faults)
    {
        rewardData ??= [];
        foreach (var id in clearData.Keys.Except(rewardData.Keys)) faults.Add($"{key}.{id}", "the quest has no rewards");
        foreach (var id in rewardData.Keys.Except(clearData.Keys)) faults.Add($"{key}.{id}", "there are rewards, but no such quest");
        foreach (var (id, clear) in clearData)
        {
            faults.RequireRising(clear.ClearValues, $"{key}.{id}");
            faults.Require(clear.ConditionType == QuestConditionType.USE_ITEM == clear.ClearItemType.HasValue, $"{key}.{id}",
                "ClearItemType belongs to USE_ITEM, and to nothing else");
            if (rewardData.GetValueOrDefault(id) is not { } rewards) continue;
            faults.RequireLength(rewards.Length, clear.ClearValues.Length, $"rewards of {key}.{id}");
            faults.Require(Array.TrueForAll(rewards, reward => reward.Items.Length <= Places), $"rewards of {key}.{id}",
                $"a row has places for {Places} items");
        }
    }

    public static void RunAttendance(AttendanceRepository data, Faults faults)
    {
        var days = data.DailyRewards.GetValueOrDefault(AttendanceType.NEW) ?? [];
        faults.RequireLength(days.Count, 14, $"{nameof(data.DailyRewards)}.NEW");
        faults.Require(days.TrueForAll(day => day.Length == 2), $"{nameof(data.DailyRewards)}.NEW", "each day shows two items");
        faults.Require(data.New7DaysRewards.Length > 0, nameof(data.New7DaysRewards), "is empty");
    }

    public static void RunSupply(SupplyData data, Faults faults)
    {
        faults.RequireKeys(data.SupplyRewards.Keys, 0, 6, nameof(data.SupplyRewards));
        foreach (var (step, chest) in data.SupplyRewards)
        {
            faults.RequirePositive([chest.NeedMinuet], $"{nameof(data.SupplyRewards)}.{step}.{nameof(chest.NeedMinuet)}");
            faults.RequireLength(chest.Reward.Length, Define.MapMaxLevel, $"{nameof(data.SupplyRewards)}.{step}.{nameof(chest.Reward)}");
        }
    }
}
