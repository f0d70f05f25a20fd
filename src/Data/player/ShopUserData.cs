namespace Game;

/// <summary>One place on a shelf, as the player finds it.</summary>
public class ShopUserData
{
    public ShopUserData() { }

    public ShopUserData(int id, int discount) => (Id, Discount) = (id, discount);

    public int Id { get; set; }
    public int PurchaseCount { get; set; }

    /// <summary>In percent.</summary>
    public int Discount { get; set; }
}
