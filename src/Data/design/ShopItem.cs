namespace Game;

/// <summary>One thing on sale.</summary>
public class ShopItem
{
    public ShopItem() { }

    public ShopItem(Item item, int price, int purchaseLimit) => (Item, Price, PurchaseLimit) = (item, price, purchaseLimit);

    public Item Item { get; set; } = null!;
    public int PurchaseLimit { get; set; }
    public int Price { get; set; }

    /// <summary>The price after a discount in percent.</summary>
    // Single precision and this order of steps decide some prices by one; client and server must agree.
    public int GetPrice(int discount) => (int)(Price + discount * -0.01f * Price);
}
