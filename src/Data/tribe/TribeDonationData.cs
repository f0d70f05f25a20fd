namespace Game;

/// <summary>What the player has given to the tribe, and bought for it.</summary>
public class TribeDonationData
{
    public int Point { get; set; }
    public int TodayPoint { get; set; }

    /// <summary>Purchases in the tribe's shop, by its item ids.</summary>
    public Dictionary<int, int> TradeList { get; set; } = [];
}
