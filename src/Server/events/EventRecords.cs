namespace Server;

/// <summary>
/// What a player has done in each event. A record begins when its event becomes valid, and gives way to that of the next
/// time.
/// </summary>
public static class EventRecords
{
    public static void BringUpToNow(User player, PlayerNotes notes)
    {
        foreach (var next in DataRepository.Event.GetEventsInValid())
        {
            if (GoesOn(next))
            {
                if (notes.Events.GetUserEvent(next.Type) is IShopModule { Shop: { } shop }) Restock(shop, next.MetaData.ShopData);
                continue;
            }
            notes.Events.Swap(next.Type, notes.LastEvents);
            if (!GoesOn(next)) Begin(player, notes.Events, next);
            EventCoins.TakeAlong(next.Type, notes.LastEvents, notes.Events);
            EventCoins.GiveWaiting(notes);
            player.DailyCount.EventQuestProgress[next.Id] = new QuestProgress();
        }
        foreach (var over in player.DailyCount.EventQuestProgress.Keys.Where(id => DataRepository.Event.GetEvent(id)?.IsValid() != true).ToList())
            player.DailyCount.EventQuestProgress.Remove(over);

        // The record is that of this round. After an update it may have to take the number of its new clothes.
        bool GoesOn(Event round)
        {
            if (notes.Events.GetUserEvent(round.Type) is not { } record || !round.IsNamedBy(record.EventId)) return false;
            if (record.EventId == round.Id) return true;
            if (player.DailyCount.EventQuestProgress.Remove(record.EventId, out var progress)) player.DailyCount.EventQuestProgress[round.Id] = progress;
            record.EventId = round.Id;
            return true;
        }
    }

    /// <summary>Goods are known by their place, and a new version may have put others on the shelf.</summary>
    static void Restock(ShopModule shop, ShopModuleData data)
    {
        if (!shop.Items.Select(item => item.Id).SequenceEqual(data.ShopItems.Keys))
            shop.Items = [.. data.ShopItems.Keys.Select(id => shop.Items.Find(item => item.Id == id) ?? new(id, 0))];
    }

    public static void Begin(User player, UserEvent events, Event next)
    {
        var data = next.MetaData;
        switch (next.Type)
        {
            case EventType.Adventure:
                events.Adventure = new();
                break;
            case EventType.MBR:
                var raid = DataRepository.Event.MBRData;
                events.MbrEvent = new() { BossData = new() { Level = player.Record.BestLevel / raid.LevelsForBoss }, BubbleTicket = raid.StartBubbles };
                break;
            case EventType.BoardReward:
                events.BoardReward = new() { Dice = DataRepository.Event.BoardRewardData.StartDice, Multiplier = 1 };
                break;
            case EventType.BestHunter:
                events.BestHunter = new();
                break;
            case EventType.PostApocalypse:
                var wasteland = DataRepository.Event.PostApocalypseData;
                events.PostApocalypse = new() { Progress = new() { BossHp = wasteland.BossHpModifier[0] }, BubbleTicket = wasteland.StartBubbles };
                break;
            case EventType.ResourceWeek:
                events.ResourceWeek = new();
                break;
            case EventType.TribalClash:
                events.TribalClash = new();
                break;
            default:
                return;
        }
        var record = events.GetUserEvent(next.Type)!;
        record.EventId = next.Id;
        record.IapHistory = [];
        if (record is IRankingModule ranked) ranked.Ranking = new();
        if (record is IMilestoneModule walked) walked.Milestone = Milestone(data.MilestoneData);
        if (record is IShopModule selling) Restock(selling.Shop = new(), data.ShopData);
        if (record is IRollingIAPModule rolling) rolling.RollingIAP = new();
    }

    static MilestoneModule Milestone(MilestoneModuleData data) => new()
    {
        LevelPass = new(),
        DailyStone = new(),
        PeriodStone = new(),
        DailyQuest = Quests(data.DailyQuestClearData),
        PeriodQuest = Quests(data.PeriodQuestClearData),
    };

    static List<QuestItem> Quests(Dictionary<int, QuestRepository.QuestClearData>? data) =>
        [.. (data ?? []).Keys.Select(id => new QuestItem(id))];

    /// <summary>The daily quests of all events start over, with what they count.</summary>
    public static void BeginDay(User player, UserEvent events)
    {
        foreach (var running in DataRepository.Event.GetEventsInValid())
        {
            if (events.GetUserEvent(running.Type) is not IMilestoneModule { Milestone: { } milestone } record) continue;
            milestone.DailyStone = new();
            milestone.DailyQuest = Quests(running.MetaData.MilestoneData.DailyQuestClearData);
            if (!player.DailyCount.EventQuestProgress.TryGetValue(running.Id, out var progress)) continue;
            foreach (var quest in (running.MetaData.MilestoneData.DailyQuestClearData ?? []).Values)
            {
                progress.Progress.Remove(quest.ConditionType);
                if (quest.ClearItemType is { } item) progress.UseItems.Remove(item);
            }
            if (record is AdventureUser adventure) AdventureOperations.SpareGames(player, running, adventure);
        }
    }
}
