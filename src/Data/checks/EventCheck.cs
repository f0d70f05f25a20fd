namespace Game;

/// <summary>Rules of the "event_data" sheet.</summary>
static class EventCheck
{
    public static void Run(DataRepository data, Faults faults)
    {
        var events = data.EventData;
        foreach (var (type, themes) in events.EventMetaData)
            foreach (var (theme, meta) in themes)
            {
                var key = $"{nameof(events.EventMetaData)}.{type}.{theme}";
                CheckRanks(meta.RankingData?.Rewards, type, $"{key}.RankingData.Rewards", faults);
                faults.Require(meta.RankingData?.BonusRewards is not null == (type == EventType.TribalClash),
                    $"{key}.RankingData.BonusRewards", "belongs to the clash of tribes alone");
                if (meta.MilestoneData is { } milestone) CheckMilestone(milestone, type, $"{key}.MilestoneData", faults);
                if (meta.ShopData is { } shop) CheckShop(shop, $"{key}.ShopData", faults);
                if (meta.RollingIAPData is { } rolling) CheckRolling(rolling, data.IAPData, $"{key}.RollingIAPData", faults);
                faults.Require(meta.RollingRewardHomeSkin is not null == (type == EventType.PostApocalypse),
                    $"{key}.RollingRewardHomeSkin", "belongs to the wasteland alone");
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
            faults.Require(period.ContainsKey(BoardRewardData.GOLDDICE_QUEST_ID), $"{key}.PeriodQuestClearData", $"quest {BoardRewardData.GOLDDICE_QUEST_ID} is missing");
    }

    static void CheckShop(ShopModuleData data, string key, Faults faults)
    {
        ShopCheck.CheckGoods(data.ShopItems, $"{key}.ShopItems", faults);
        if (data.GachaItems.Count == 0) return;

        faults.Require(data.GachaCost == 10 && data.GachaCeiling == 100, key, "the machine shows a price of 10 and a sure prize at 100");
        faults.Require(data.GachaPickups.Append(data.GachaUniquePickup).All(at => at >= 0 && at < data.GachaItems.Count) && data.GachaPickup < data.GachaItems.Count,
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
