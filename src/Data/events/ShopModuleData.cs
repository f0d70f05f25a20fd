namespace Game;

public interface IShopModuleData
{
    string ShopRewardTag { get; set; }
    ShopModuleData ShopData { get; set; }
}

public interface IThemeShopModuleData
{
    Dictionary<int, ThemeShopModuleData> ThemeShop { get; set; }
}

/// <summary>The goods of an event's shop and the prizes of its machine.</summary>
public class ShopModuleData
{
    public Dictionary<int, ShopItem> ShopItems { get; set; } = [];
    public List<Item> GachaItems { get; set; } = [];

    /// <summary>Draws after which the unique prize is certain.</summary>
    public int GachaCeiling { get; set; }
    public int GachaCost { get; set; }

    /// <summary>Position of the prize on show; below 0 for none.</summary>
    public int GachaPickup { get; set; }
    public int GachaUniquePickup { get; set; }
    public List<int> GachaPickups { get; set; } = [];
}

public class ThemeShopModuleData : IShopModuleData
{
    public string ShopRewardTag { get; set; } = "";
    public ShopModuleData ShopData { get; set; } = new();
}
