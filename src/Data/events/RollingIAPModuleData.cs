namespace Game;

public interface IRollingIAPModuleData
{
    string RollingIAPRewardTag { get; set; }
    RollingIAPModuleData RollingIAPData { get; set; }
}

public interface IThemeRollingIAPModuleData
{
    Dictionary<int, IRollingIAPModuleData> ThemeRollingIAP { get; set; }
}

/// <summary>A chain of offers, each opening the next.</summary>
public class RollingIAPModuleData
{
    public List<RollingIAP> Products { get; set; } = [];
}

public enum RollingIAPType
{
    InAppPurchase = 0,

    /// <summary>Free, once the purchase before it is made.</summary>
    Bonus = 1,
}

/// <summary>One step of a chain of offers.</summary>
public class RollingIAP
{
    public RollingIAP() { }

    public RollingIAP(string productId, Item[] items) => (ProductId, Items) = (productId, items);

    public RollingIAP(Item[] items) => (Type, Items) = (RollingIAPType.Bonus, items);

    public RollingIAPType Type { get; set; }
    public string? ProductId { get; set; }
    public Item[] Items { get; set; } = [];

    /// <summary>The percentage shown beside the step.</summary>
    public int Discount { get; set; }
}
