namespace Server;

/// <summary>What is sold for money during an event, once for each transaction.</summary>
public static class EventPurchases
{
    /// <summary>The first pack of each size brings twice as many.</summary>
    const string GoldBones = "zorvik_event_mbr_goldbone_";

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["event/iap-buy"] = Buy;
        api["event/rolling-iap-claim"] = ClaimStep;
        api["event/clear-bonus-iap"] = ClearBonus;
    }

    static void Buy(Call call)
    {
        var (running, record) = call.OpenEvent<BaseUserEvent>();
        var key = call.Body.Text("key");
        call.Include(nameof(User.OtherRewardDatas), nameof(User.Fever), nameof(User.Inventory));
        if (Sale.Open(call, product => product == key) is null) return;
        record.IapHistory ??= [];
        var isDouble = key.StartsWith(GoldBones, StringComparison.Ordinal) && record.GetIAPPurchaseCount(key) == 0;
        record.IapHistory[key] = record.GetIAPPurchaseCount(key) + 1;
        record.IapPoint += DataRepository.Instance.IAPAdditionalRepository.IAPAdditionalDatas.GetValueOrDefault(key)?.VIPExp ?? 0;

        var contents = Purchases.ContentsOf(running, key);
        // Coins are at hand at once, with all that comes with them. Other goods wait in the mailbox.
        var isAtHand = contents.Exists(item => item is EventItem);
        foreach (var item in contents)
            if (item is LevelPassItem row) OpenPass(running, record, row);
            else if (item is FeverItem { FeverType: Define.FeverType.EventFood or Define.FeverType.EventResource } boost)
                Warm(call.Player.Fever, running.Type, boost);
            // A step of a chain is claimed by itself.
            else if (item.Type == Define.ItemType.RollingProduct) continue;
            else if (isAtHand)
                for (var i = isDouble ? 2 : 1; i > 0; i--) Goods.Give(call.Document!, item);
            else Mail.Send(call.Document!, [item]);
    }

    static void OpenPass(Event running, BaseUserEvent record, LevelPassItem row)
    {
        if (record is not IMilestoneModule { Milestone.LevelPass: { } pass }) return;
        if (row.LevelUp) pass.Level = Math.Min(pass.Level + 1, running.MetaData.MilestoneData.LevelPassExpData?.Count ?? 0);
        else pass.Tier |= row.Tier;
    }

    /// <summary>Bought again while it runs, it runs on.</summary>
    static void Warm(FeverTime fever, EventType type, FeverItem item)
    {
        var (boosts, name, now) = (fever.UntilEvent ??= [], $"{type}_{item.FeverType}", TimeManager.CurrentTime);
        var from = boosts.TryGetValue(name, out var known) && known.ValidTime > now ? known.ValidTime : now;
        boosts[name] = new() { EventType = type, FeverType = item.FeverType, ValidTime = from + new TimeSpan(item.Day, item.Hour, item.Minute, 0) };
    }

    // --- A chain of offers

    static void ClaimStep(Call call)
    {
        var (running, record) = call.OpenEvent<BaseUserEvent>();
        var place = call.Body.Int("id");
        if (record is not IRollingIAPModule { RollingIAP: { } chain } || running.MetaData.RollingIAPData?.Products is not { } steps || place < 0
            || place >= steps.Count)
            throw Refusal.Wrong($"no step {place}");
        Passes.HandOver(call, TakeStep(record, chain, steps, place), Mail.NameOf(running.Type));
    }

    /// <summary>What a step holds, if it is bought and nobody has taken it. A free one is opened by the purchase before it.</summary>
    public static Item[] TakeStep(BaseUserEvent record, RollingIAPModule chain, List<RollingIAP> steps, int place)
    {
        var paid = steps.Take(place + 1).LastOrDefault(before => !string.IsNullOrEmpty(before.ProductId));
        if (chain.IsRewarded(place) || paid is null || record.GetIAPPurchaseCount(paid.ProductId) < 1) return [];
        chain.RollingRewarded[place] = true;
        return steps[place].Items;
    }

    /// <summary>Whoever has bought enough in a raid gets the first packs of all sizes again.</summary>
    static void ClearBonus(Call call)
    {
        var (_, record) = call.OpenEvent<MutantBossUser>();
        var price = DataRepository.Event.MBRData.IapResetPoint;
        if (record.IapPoint < price) return;
        record.IapPoint -= price;
        foreach (var key in (record.IapHistory ?? []).Keys.Where(key => key.StartsWith(GoldBones, StringComparison.Ordinal)).ToList())
            record.IapHistory![key] = 0;
    }
}
