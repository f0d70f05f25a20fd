namespace Server;

/// <summary>Passes, stones and quests of the events.</summary>
public static class EventMilestones
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["event/stone-claim"] = ClaimStones;
        api["event/quest-claim"] = ClaimQuest;
        api["event/quest-claim-all"] = ClaimQuests;
    }

    /// <summary>What waits on the pass of an event.</summary>
    public static void ClaimPass(Call call)
    {
        var (running, record) = call.OpenEvent<IMilestoneModule>();
        Passes.HandOver(call, Passes.Take(record.Milestone.LevelPass, running.MetaData.MilestoneData.LevelPassData), Mail.NameOf(running.Type));
    }

    /// <summary>Nobody says which stones: all that have something.</summary>
    static void ClaimStones(Call call)
    {
        var changed = new List<EventType>();
        foreach (var running in DataRepository.Event.GetEventsInValid())
        {
            if (call.Notes.Events.GetUserEvent(running.Type) is not IMilestoneModule { Milestone: { } stones }) continue;
            var rows = running.MetaData.MilestoneData;
            Mail.Send(call.Document!,
                [.. Passes.Take(stones.DailyStone, rows.DailyStoneData), .. Passes.Take(stones.PeriodStone, rows.PeriodStoneData)], Mail.NameOf(running.Type));
            changed.Add(running.Type);
        }
        EventOperations.Send(call, changed);
    }

    // --- Quests

    record Quests(List<QuestItem> Items, Dictionary<int, QuestRepository.QuestClearData> Clear, Dictionary<int, QuestRepository.QuestRewardData[]> Rewards);

    static Quests Of(Event running, IMilestoneModule record, bool isDaily)
    {
        var (mine, data) = (record.Milestone, running.MetaData.MilestoneData);
        return isDaily
            ? new(mine.DailyQuest ?? [], data.DailyQuestClearData ?? [], data.DailyQuestRewardData ?? [])
            : new(mine.PeriodQuest ?? [], data.PeriodQuestClearData ?? [], data.PeriodQuestRewardData ?? []);
    }

    static void ClaimQuest(Call call)
    {
        var (running, record) = call.OpenEvent<IMilestoneModule>();
        var id = call.Body.Int("id");
        foreach (var isDaily in new[] { true, false })
            if (Of(running, record, isDaily) is var quests && quests.Items.Find(quest => quest.Id == id) is { } found)
            {
                if (!TryClaim(call, running, record, quests, found)) call.GiveNothing();
                return;
            }
        throw Refusal.Wrong($"no quest {id}");
    }

    static void ClaimQuests(Call call)
    {
        var (running, record) = call.OpenEvent<IMilestoneModule>();
        var (quests, claimed) = (Of(running, record, call.Body.Bool("isDaily")), 0);
        // One goal after the other.
        foreach (var quest in quests.Items)
            while (TryClaim(call, running, record, quests, quest)) claimed++;
        if (claimed == 0) call.GiveNothing();
    }

    static bool TryClaim(Call call, Event running, IMilestoneModule record, Quests quests, QuestItem quest)
    {
        if (quest.IsClaim || !quest.IsClear(call.Player, quests.Clear, running.Id)) return false;
        var reward = quest.GetRewardData(quests.Rewards)!;
        Mail.Send(call.Document!, reward.Items, Mail.NameOf(running.Type));
        Walk(record.Milestone, running.MetaData.MilestoneData, reward.PassPoint);
        if (quest.IsLastLevel(quests.Clear)) quest.IsClaim = true;
        else quest.Level++;
        return true;
    }

    /// <summary>Experience counts for the pass and for both stones.</summary>
    public static void Walk(MilestoneModule record, MilestoneModuleData data, int experience)
    {
        if (data.LevelPassExpData is { } levels) record.LevelPass?.AddProgress(levels, experience);
        if (data.DailyStoneExpData is { } daily) record.DailyStone?.AddProgress(daily, experience);
        if (data.PeriodStoneExpData is { } period) record.PeriodStone?.AddProgress(period, experience);
    }
}
