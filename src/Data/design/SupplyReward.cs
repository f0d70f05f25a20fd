namespace Game;

/// <summary>One chest of the daily supply.</summary>
public class SupplyReward
{
    /// <summary>Minutes after the chest before it.</summary>
    public int NeedMinuet { get; set; }

    /// <summary>By map level.</summary>
    public Item[] Reward { get; set; } = [];

    public int GetSec() => NeedMinuet * 60;

    public Item GetCurrentReward(User player) => Reward[Math.Clamp(player.Map.Level, 0, Reward.Length - 1)];
}
