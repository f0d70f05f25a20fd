namespace Game;

/// <summary>Answers about what the shops sell and the player owns.</summary>
public partial class DataManager
{
    /// <summary>One entry for each kind of thing, as copies, in the order in which the kinds first appear.</summary>
    public List<Item> MergeItems(IEnumerable<Item> items)
    {
        var merged = new List<Item>();
        foreach (var item in items)
            if (merged.Find(entry => item.IsLike(entry) && entry.ExpiredAt == item.ExpiredAt) is { } entry) entry.Amount += item.Share;
            else merged.Add(item.DeepCopy());
        return merged;
    }

    public bool CanShowSpecialShopTab(ShowCondition condition) => condition switch
    {
        ShowCondition.BestLevelAtLeast50 => Me.Record.BestLevel >= 50,
        ShowCondition.MapClearlv1 => Me.Map.Level >= 1,
        ShowCondition.MapClearlv5 => Me.Map.Level >= 5,
        ShowCondition.First7Days => Me.IsNewcomer,
        _ => true,
    };

    /// <summary>The offers of this week, hidden ones too. A week without any has an empty list.</summary>
    public List<IAPShopData> GetSeasonalDatas() => DataRepository.Instance.IAPSpecialShopData.SeasonalDatas.GetValueOrDefault(Util.GetISODate_UTC(), []);

    public int GetValidSeasonalTabCount() => GetSeasonalDatas().Count(page => CanShowSpecialShopTab(page.ShowCondition));

    /// <summary>What a page of this week gives each day. Only the first ones do.</summary>
    public Define.FreeRewardType? GetFreeReward(IAPShopData data)
    {
        if (data.TabType != IAPTabType.Seasonal) return null;
        var gift = (Define.FreeRewardType)GetSeasonalDatas().FindIndex(page => page.ProductInfoList[0].Key == data.ProductInfoList[0].Key);
        return Enum.IsDefined(gift) ? gift : null;
    }

    public bool HasFreeReward(IAPShopData data) => GetFreeReward(data) is { } gift && !Me.DailyCount.FreeRewardClaim.Contains(gift);

    public bool HasGrowthReward()
    {
        var reached = LevelPasses.GrowthLevel(Me);
        return Me.LevelPassData.GetValueOrDefault(LevelPassType.GROWTH) is { } growth
            && (growth.ClaimTier1 < reached || growth.Tier >= LevelPassTierType.Tier2 && growth.ClaimTier2 < reached);
    }
}
