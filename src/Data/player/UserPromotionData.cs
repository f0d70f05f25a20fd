namespace Game;

/// <summary>An offer made to this player alone.</summary>
public class UserPromotionData
{
    public Define.UserPromotionType PromotionType { get; set; }
    [Granted] public DateTimeOffset EndDate { get; set; }

    /// <summary>What was bought of it.</summary>
    public List<string> PurchaseKeys { get; set; } = [];
    public int MaxPurchaseCount { get; set; }
    public bool CanDisplayMultipleTimes { get; set; }

    public bool CanPurchase() => PurchaseKeys.Count < MaxPurchaseCount;
}
