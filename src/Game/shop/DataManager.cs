namespace Game;

/// <summary>Answers about what the shops sell and the player owns.</summary>
public partial class DataManager
{
    /// <summary>One entry for each kind of thing, as copies, in the order in which the kinds first appear.</summary>
    public List<Item> MergeItems(List<Item> items)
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
        ShowCondition.First7Days => (TimeManager.CurrentTime.UtcDateTime.Date - Me.CreatedDate.UtcDateTime.Date).Days < 7,
        _ => true,
    };

    /// <summary>The offers of this week, hidden ones too. A week without any has an empty list.</summary>
    public List<IAPShopData> GetSeasonalDatas() => DataRepository.Instance.IAPSpecialShopData.SeasonalDatas.GetValueOrDefault(Util.GetISODate_UTC(), []);

    public int GetValidSeasonalTabCount() => GetSeasonalDatas().Count(page => CanShowSpecialShopTab(page.ShowCondition));
}
