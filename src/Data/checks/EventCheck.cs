namespace Game;

/// <summary>Rules of the "event_data" sheet.</summary>
static class EventCheck
{
    // The player's record of an event is made from these.
    static readonly EventType[] _milestones = [EventType.MBR, EventType.Adventure, EventType.BoardReward, EventType.BestHunter, EventType.PostApocalypse];
    static readonly EventType[] _shops = [EventType.MBR, EventType.BoardReward, EventType.BestHunter, EventType.PostApocalypse];
    static readonly EventType[] _chains = [EventType.BoardReward, EventType.PostApocalypse];

    public static void Run(DataRepository data, Faults faults)
    {
        var events = data.EventData;
        foreach (var (type, themes) in events.EventMetaData)
            foreach (var (theme, meta) in themes)
            {
                var key = $"{nameof(events.EventMetaData)}.{type}.{theme}";
                CheckRanks(meta.RankingData?.Rewards, type, $"{key}.RankingData.Rewards", faults);
                if (Has(meta.MilestoneData, _milestones, "MilestoneData")) CheckMilestone(meta.MilestoneData, type, $"{key}.MilestoneData", faults);
                if (Has(meta.ShopData, _shops, "ShopData")) CheckShop(meta.ShopData, $"{key}.ShopData", faults);
                if (Has(meta.RollingIAPData, _chains, "RollingIAPData")) CheckRolling(meta.RollingIAPData, data.IAPData, $"{key}.RollingIAPData", faults);
                if (Has(meta.RankingData?.BonusRewards, [EventType.TribalClash], "RankingData.BonusRewards"))
                    faults.Require(meta.RankingData!.BonusRewards!.FirstOrDefault()?.Rewards.OfType<HomeSkinItem>().Any() == true,
                        $"{key}.RankingData.BonusRewards[0]", "the best tribe wins a home skin");
                Has(meta.RollingRewardHomeSkin, [EventType.PostApocalypse], "RollingRewardHomeSkin");

                bool Has(object? module, EventType[] owners, string name)
                {
                    faults.Require(module is not null == owners.Contains(type), $"{key}.{name}",
                        $"belongs to {string.Join(", ", owners)}, and to nothing else");
                    return module is not null;
                }
            }
        EventGamesCheck.Run(events, faults);
    }

    static void CheckRanks(List<EventRankReward>? rows, EventType type, string key, Faults faults)
    {
        if (rows is not { Count: > 0 })
        {
            faults.Add(key, "is empty");
            return;
        }
        faults.Require(rows[0].RankMin == 1, key, "must begin with rank 1");
        faults.RequireRising([.. rows.Select(row => row.RankMin)], key);
        faults.Require(rows[^1].RankMax is null, key, "the last row has no end");
        faults.Require(rows.TrueForAll(row => row.Medal?.Type == (int)type), key, $"every row needs a Medal of MedalType {(int)type}");
    }

    static void CheckMilestone(MilestoneModuleData data, EventType type, string key, Faults faults)
    {
        faults.RequirePass(data.LevelPassExpData, data.LevelPassData, $"{key}.LevelPassData");
        var (daily, period) = (data.DailyQuestClearData ?? [], data.PeriodQuestClearData ?? []);
        if (daily.Count > 0) QuestCheck.CheckQuests(daily, data.DailyQuestRewardData, $"{key}.DailyQuestClearData", faults);
        if (period.Count > 0) QuestCheck.CheckQuests(period, data.PeriodQuestRewardData, $"{key}.PeriodQuestClearData", faults);

        // The range of its id decides which counter a quest reads.
        faults.Require(daily.Keys.All(id => id is >= 0 and < 100), $"{key}.DailyQuestClearData", "daily ids lie below 100");
        faults.Require(period.Keys.All(id => id is >= 1000 and < 10000), $"{key}.PeriodQuestClearData", "ids lie between 1000 and 9999");
        faults.Require(!daily.Values.Select(quest => quest.ConditionType).Intersect(period.Values.Select(quest => quest.ConditionType)).Any(),
            key, "no condition may stand in both lists");

        if (type == EventType.Adventure)
            faults.Require(daily.ContainsKey(AdventureData.ITEM_QUEST_ID), $"{key}.DailyQuestClearData", $"quest {AdventureData.ITEM_QUEST_ID} is missing");
        if (type == EventType.BoardReward)
            faults.Require(period.ContainsKey(BoardRewardData.GOLDDICE_QUEST_ID), $"{key}.PeriodQuestClearData",
                $"quest {BoardRewardData.GOLDDICE_QUEST_ID} is missing");
    }

    static void CheckShop(ShopModuleData data, string key, Faults faults)
    {
        ShopCheck.CheckGoods(data.ShopItems, $"{key}.ShopItems", faults);
        if (data.GachaItems.Count == 0) return;

        faults.Require(data.GachaCost == 10 && data.GachaCeiling == 100, key, "the machine shows a price of 10 and a sure prize at 100");
        faults.Require(data.GachaPickups.Append(data.GachaUniquePickup).All(at => at >= 0 && at < data.GachaItems.Count)
            && data.GachaPickup < data.GachaItems.Count,
            key, "a prize on show is not in the machine");
    }

    static void CheckRolling(RollingIAPModuleData data, IAPRepository products, string key, Faults faults)
    {
        faults.Require(data.Products.FirstOrDefault()?.Type == RollingIAPType.InAppPurchase, key, "must begin with a paid step");
        foreach (var (index, step) in data.Products.Index())
        {
            faults.Require(step.Items.Length >= 2, $"{key}.Products[{index}]", "shows two items");
            faults.Require(step.Type == RollingIAPType.Bonus ? step.ProductId is null : products.IAP.ContainsKey(step.ProductId ?? ""),
                $"{key}.Products[{index}]", "a paid step names a product, a free one none");
        }
    }
}
