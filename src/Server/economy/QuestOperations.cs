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
        List<Item[]> rewards = [];
        foreach (var quest in call.Player.Quests.GetClaimableQuest(call.Player))
            while (TryClaim(call, quest) is { } items) rewards.Add(items);
        foreach (var isDaily in new[] { true, false })
            if (TryClaimBonus(call, isDaily) is { } items) rewards.Add(items);
        if (rewards.Count == 0) call.GiveNothing();
        call.Send("QuestRewards", rewards.SelectMany(items => items).Select(item => (int)item.Type));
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
        Mail.Send(call.Document!, reward.Items, "quests");
        if (reward.ContentPoint > 0) Purse.Give(call.Player, Define.ItemType.Ammonite, reward.ContentPoint);
        call.Player.Quests.LevelPass.AddProgress(Sheet.LevelPassProgress, reward.PassPoint);
    }

    static void ClaimBonus(Call call)
    {
        call.Include(nameof(User.Quests), nameof(User.OtherRewardDatas));
        if (TryClaimBonus(call, call.Body.Bool("daily")) is null) call.GiveNothing();
    }

    /// <summary>Pays for so many quests of a day or a week; null when there is nothing to pay.</summary>
    static Item[]? TryClaimBonus(Call call, bool isDaily)
    {
        var quests = call.Player.Quests;
        if (!quests.IsBonusWaiting(call.Player, isDaily)) return null;
        if (isDaily) quests.IsDailyClearClaim = true;
        else quests.IsWeeklyClearClaim = true;
        var bonus = isDaily ? Sheet.DailyClearReward : Sheet.WeeklyClearReward;
        Pay(call, bonus);
        return bonus.Items;
    }
}
