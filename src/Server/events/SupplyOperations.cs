namespace Server;

/// <summary>The crate at home: so many gifts a day, one after the other.</summary>
public static class SupplyOperations
{
    public static void AddTo(IDictionary<string, Operation> api) => api["user/supply-claim"] = Claim;

    /// <summary>Too early or too late, the reply tells how things stand.</summary>
    static void Claim(Call call)
    {
        var (player, day, steps) = (call.Player, call.Player.DailyCount, DataRepository.Instance.SupplyData.SupplyRewards);
        call.Include(nameof(User.DailyCount), nameof(User.OtherRewardDatas));
        var gift = steps.GetValueOrDefault(day.SupplyProgress);
        if (call.IsTooLate(gift is null || call.Now - day.SupplyClaimedTime <= TimeSpan.FromSeconds(gift.GetSec()))) return;
        Mail.Send(call.Document!, [gift!.GetCurrentReward(player)], "dailysupply");
        (day.SupplyProgress, day.SupplyClaimedTime) = (day.SupplyProgress + 1, call.Now);
    }
}
