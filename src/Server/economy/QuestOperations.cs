namespace Server;

/// <summary>What finished quests bring. Their progress is counted where things happen.</summary>
public static class QuestOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/quest-claim"] = ClaimOne;
        api["user/quest-claim-all"] = ClaimAll;
        api["user/quest-bonus-claim"] = ClaimBonus;
    }

    static QuestRepository Sheet => DataRepository.Instance.QuestData;

    static void ClaimOne(Call call)
    {
        var id = call.Body.Int("id");
        var quest = call.Player.Quests.FindQuestId(id) ?? throw Refusal.Wrong($"no quest {id}");
        call.Include(nameof(User.Quests), nameof(User.OtherRewardDatas));
        if (TryClaim(call, quest) is null) call.GiveNothing();
    }

    static void ClaimAll(Call call)
    {
        call.Include(nameof(User.Quests), nameof(User.OtherRewardDatas));
        var (types, ready) = (new List<int>(), call.Player.Quests.GetClaimableQuest(call.Player));
        if (ready.Count == 0) call.GiveNothing();
        foreach (var quest in ready)
            while (TryClaim(call, quest) is { } items) types.AddRange(items.Select(item => (int)item.Type));
        call.Send("QuestRewards", types);
    }

    /// <summary>Pays for the stage that is reached; null when there is none.</summary>
    static Item[]? TryClaim(Call call, QuestItem quest)
    {
        if (quest.IsClaim || !quest.IsClear(call.Player, Sheet.ClearData)) return null;
        var reward = quest.GetRewardData(Sheet.RewardData)!;
        Pay(call, reward);
        if (!quest.IsLastLevel(Sheet.ClearData)) quest.Level++;
        else
        {
            quest.IsClaim = true;
            call.Player.Quests.Support?.Remove(quest);
        }
        return reward.Items;
    }

    static void Pay(Call call, QuestRepository.QuestRewardData reward)
    {
        Mail.Send(call.Document!, reward.Items);
        if (reward.ContentPoint > 0) Purse.Give(call.Player, Define.ItemType.Ammonite, reward.ContentPoint);
        call.Player.Quests.LevelPass.AddProgress(Sheet.LevelPassProgress, reward.PassPoint);
    }

    /// <summary>For so many quests of a day or a week.</summary>
    static void ClaimBonus(Call call)
    {
        var (quests, isDaily) = (call.Player.Quests, call.Body.Bool("daily"));
        call.Include(nameof(User.Quests), nameof(User.OtherRewardDatas));
        if (isDaily ? quests.IsDailyClearClaim || !quests.IsReadyDailyReward(call.Player) : quests.IsWeeklyClearClaim || !quests.IsReadyWeeklyReward(call.Player))
        {
            call.GiveNothing();
            return;
        }
        if (isDaily) quests.IsDailyClearClaim = true;
        else quests.IsWeeklyClearClaim = true;
        Pay(call, isDaily ? Sheet.DailyClearReward : Sheet.WeeklyClearReward);
    }
}
