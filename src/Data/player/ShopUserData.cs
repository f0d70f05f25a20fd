namespace Game;

/// <summary>One place on a shelf, as the player finds it.</summary>
public class ShopUserData
{
    public int Id { get; set; }
    public int PurchaseCount { get; set; }
    public int Discount { get; set; }
}
