namespace Game;

/// <summary>The "supply" sheet: chests that open one after another through the day.</summary>
public class SupplyData
{
    public int NeedMinuet { get; set; }
    public Item? Reward { get; set; }

    /// <summary>By step of the day, from 0.</summary>
    public Dictionary<int, SupplyReward> SupplyRewards { get; set; } = [];

    /// <summary>How long until the next chest opens.</summary>
    public TimeSpan GetRemainTime(User player)
    {
        if (Next(player) is not { } next) return TimeSpan.Zero;
        var left = player.DailyCount.SupplyClaimedTime + TimeSpan.FromSeconds(next.GetSec()) - TimeManager.CurrentTime;
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }

    /// <summary>Time since the last chest; nothing before the first of the day.</summary>
    public TimeSpan GetAchieveTime(User player) =>
        Next(player) is null || player.DailyCount.SupplyProgress == 0
            ? TimeSpan.Zero
            : TimeManager.CurrentTime - player.DailyCount.SupplyClaimedTime;

    /// <summary>The part of the wait that is over; goes on past 1.</summary>
    public float GetAchievePercent(User player) =>
        Next(player) is { } next ? (float)GetAchieveTime(player).TotalSeconds / next.GetSec() : 1;

    /// <summary>Whether the next chest opens within this time.</summary>
    public bool IsAchieveAvailable(User player, TimeSpan ahead) =>
        Next(player) is { } next
        && TimeManager.CurrentTime - player.DailyCount.SupplyClaimedTime > TimeSpan.FromSeconds(next.GetSec()) - ahead;

    SupplyReward? Next(User player) =>
        player.DailyCount.SupplyProgress >= SupplyRewards.Count ? null : SupplyRewards[player.DailyCount.SupplyProgress];
}
