namespace Game;

public enum IAPTabType
{
    Seasonal = 0,
    Early = 1,
    Exp = 2,
    Basic = 3,
    Rune = 4,
    Soul = 5,
    Growth = 6,
}

public enum IAPPageType
{
    Interstitial = 0,
    Card = 1,
    Pass = 2,
}

public enum IAPPageDetailType
{
    Main = 0,
    MainLess = 1,
    Custom = 2,
    OnlyOne = 3,
}

public enum ShowCondition
{
    None = 0,
    BestLevelAtLeast50 = 1,
    MapClearlv1 = 2,
    MapClearlv5 = 3,
    First7Days = 4,
}

/// <summary>One page of the special shop.</summary>
public class IAPShopData
{
    public IAPTabType TabType { get; set; }
    public IAPPageType PageType { get; set; }
    public IAPPageDetailType PageDetailType { get; set; }
    public ShowCondition ShowCondition { get; set; }
    public List<ProductInfo> ProductInfoList { get; set; } = [];
}
