namespace Server;

/// <summary>The crate at home: so many gifts a day, one after the other.</summary>
public static class SupplyOperations
{
    public static void AddTo(IDictionary<string, Operation> api) => api["user/supply-claim"] = Claim;

    /// <summary>Too early or too late, the reply tells how things stand.</summary>
    static void Claim(Call call)
    {
        var (player, day, sheet) = (call.Player, call.Player.DailyCount, DataRepository.Instance.SupplyData);
        call.Include(nameof(User.DailyCount), nameof(User.OtherRewardDatas));
        if (call.IsTooLate(!sheet.IsAchieveAvailable(player, TimeSpan.Zero))) return;
        Mail.Send(call.Document!, [sheet.SupplyRewards[day.SupplyProgress].GetCurrentReward(player)], "dailysupply");
        (day.SupplyProgress, day.SupplyClaimedTime) = (day.SupplyProgress + 1, call.Now);
    }
}
