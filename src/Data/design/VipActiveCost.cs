namespace Game;

/// <summary>An offer of VIP days.</summary>
public class VipActiveCost
{
    public int Days { get; set; }
    public int Cost { get; set; }
}
