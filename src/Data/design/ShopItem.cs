using Newtonsoft.Json;

namespace Game;

/// <summary>One thing on sale.</summary>
public class ShopItem
{
    public ShopItem() { }

    public ShopItem(Item item, int price, int purchaseLimit) => (Item, Price, PurchaseLimit) = (item, price, purchaseLimit);

    public Item Item { get; set; } = null!;
    public int PurchaseLimit { get; set; }
    public int Price { get; set; }

    /// <summary>So high a limit is none.</summary>
    [JsonIgnore]
    public bool IsUnlimited => PurchaseLimit >= 100_000;

    /// <summary>How many are still to be had after so many were.</summary>
    public int Left(int bought) => IsUnlimited ? PurchaseLimit : PurchaseLimit - bought;

    /// <summary>The price after a discount in percent.</summary>
    // Single precision and this order of steps decide some prices by one; client and server must agree.
    public int GetPrice(int discount) => (int)(Price + discount * -0.01f * Price);
}
