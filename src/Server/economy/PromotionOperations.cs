using static Game.Define;

namespace Server;

/// <summary>Presents that each player gets once, or once a day.</summary>
public static class PromotionOperations
{
    static ConstantsData Rules => DataRepository.Instance.ConstantsData;

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/free-promotion-claim"] = Claim;
        api["user/free-reward-claim"] = ClaimToday;
    }

    static void Claim(Call call)
    {
        var (player, present) = (call.Player, call.Body.Enum<FreePromotionType>("id"));
        call.Include(nameof(User.PromotionClaims), nameof(User.Fever), nameof(User.OtherRewardDatas));
        if (player.PromotionClaims.Contains((int)present)) return;
        if (present == FreePromotionType.FirstPurchase && player.IapCounter == 0) throw Refusal.Short("nothing has been bought yet");
        Mail.Send(call.Document!, Rules.FreePromotions[present]);
        player.PromotionClaims.Add((int)present);
    }

    /// <summary>The shops give a little something every day.</summary>
    static void ClaimToday(Call call)
    {
        var (claimed, gift) = (call.Player.DailyCount.FreeRewardClaim, call.Body.Enum<FreeRewardType>("type"));
        call.Include(nameof(User.DailyCount), nameof(User.OtherRewardDatas));
        if (call.IsTooLate(claimed.Contains(gift))) return;
        claimed.Add(gift);
        var items = Rules.FreeRewards[gift];
        Mail.Send(call.Document!, items);
        call.Send("rewards", items);
    }
}
