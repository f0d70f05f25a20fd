namespace Game;

/// <summary>An offer of VIP experience.</summary>
public class VipExpPurchase
{
    public int Exp { get; set; }
    public int Cost { get; set; }
}
