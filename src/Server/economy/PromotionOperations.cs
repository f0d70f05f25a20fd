using static Game.Define;

namespace Server;

/// <summary>Presents that each player gets once, or once a day.</summary>
public static class PromotionOperations
{
    const int FirstPheromones = 10, Greeting = 300;

    static readonly FeverItem _hourOfMutations = new() { FeverType = FeverType.Mutation, Hour = 1 };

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
        switch (present)
        {
            case FreePromotionType.FirstPurchase:
                if (player.IapCounter == 0) throw Refusal.Short("nothing has been bought yet");
                Mail.Send(call.Document!, [new EggItem(EggType.COLOR), new EggItem(EggType.SKIN), new EggItem(EggType.PATTERN), new Item(ItemType.Pheromone, FirstPheromones)]);
                break;
            case FreePromotionType.MutationFever1Hour:
                Goods.Give(call.Document!, _hourOfMutations);
                break;
            case FreePromotionType.Discord:
                Mail.Send(player, ItemType.Food, Greeting);
                break;
        }
        player.PromotionClaims.Add((int)present);
    }

    /// <summary>The shops give a little something every day.</summary>
    static void ClaimToday(Call call)
    {
        var (claimed, gift) = (call.Player.DailyCount.FreeRewardClaim, call.Body.Enum<FreeRewardType>("type"));
        call.Include(nameof(User.DailyCount), nameof(User.OtherRewardDatas));
        if (call.IsTooLate(claimed.Contains(gift))) return;
        claimed.Add(gift);
        var items = DataRepository.Instance.ConstantsData.FreeRewards[gift];
        Mail.Send(call.Document!, items);
        call.Send("rewards", items);
    }
}
