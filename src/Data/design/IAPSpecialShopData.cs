namespace Game;

/// <summary>The "iap_specialshop" sheet: the pages of the special shop.</summary>
public class IAPSpecialShopData
{
    /// <summary>By year and week.</summary>
    public Dictionary<string, List<IAPShopData>> SeasonalDatas { get; set; } = [];
    public List<IAPShopData> NonSeasonalDatas { get; set; } = [];
}
