using Newtonsoft.Json;

namespace Game;

/// <summary>How often a product was bought in one period.</summary>
[JsonConverter(typeof(ItemPurchaseConverter))]
public class ItemPurchase
{
    public int Amount { get; set; }
}

/// <summary>The same for a box from which the player chose.</summary>
public class CustomItemPurchase : ItemPurchase
{
    public List<int> SelectIndex { get; set; } = [];
}

/// <summary>The same for an offer that depends on the VIP level.</summary>
public class VipItemPurchase : CustomItemPurchase
{
    public int VipLevel { get; set; }
}
