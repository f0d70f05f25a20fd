namespace Game;

/// <summary>The "iap" sheet: what each store product brings.</summary>
public class IAPRepository
{
    public Dictionary<string, List<Item>> IAP { get; set; } = [];

    /// <summary>What some packs of events hold besides: another look for each month, from January, and then again from the first.</summary>
    public Dictionary<string, List<Item>> MonthLooks { get; set; } = [];

    /// <summary>Extra bones of the first purchase.</summary>
    public Dictionary<string, int> IAPFirstBonus { get; set; } = [];
    public Dictionary<string, int> IAPBonus { get; set; } = [];

    /// <summary>Event points.</summary>
    public Dictionary<string, int> IAPPoint { get; set; } = [];

    public Dictionary<Define.UserPromotionType, IAPUserPromotionData> IAPUserPromotionDatas { get; set; } = [];
    public Dictionary<string, Define.UserPromotionType> IAPUserPromotionPurchaseKeys { get; set; } = [];
}

/// <summary>How long and how often a personal offer stands.</summary>
public class IAPUserPromotionData
{
    public int ValidHours { get; set; }
    public int MaxPurchaseCount { get; set; }
    public bool CanDisplayMultipleTimes { get; set; }
}
