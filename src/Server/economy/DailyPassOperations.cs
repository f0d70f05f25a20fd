using static Game.Define;

namespace Server;

/// <summary>What the everyday shop hands out: the daily share of each pass, and a gift or two for a film.</summary>
public static class DailyPassOperations
{
    /// <summary>What a surprise egg can turn out to be.</summary>
    static readonly EggType[] _surprises = [EggType.COLOR, EggType.PATTERN, EggType.SKIN];

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/pass-claim"] = Claim;
        api["user/shop-buy-free"] = TakeFree;
    }

    static void Claim(Call call)
    {
        var type = call.Body.Enum<PassType>("type");
        call.Include(nameof(User.PassData), nameof(User.OtherRewardDatas));
        if (call.Player.PassData.Find(pass => pass.PassType == type) is { } pass && pass.CanClaim() && DailyPasses.Of(type) is { } offer)
            Mail.Send(call.Document!, Take(pass, offer), offer.Product);
        else call.GiveNothing();
    }

    static IEnumerable<Item> Take(PassData pass, DailyPasses.Offer offer)
    {
        pass.RewardCount++;
        return DataRepository.Instance.IAPData.IAP[offer.Product].Select(Unwrap);
    }

    /// <summary>The gifts of all days that were missed, when the pass is over.</summary>
    public static List<Item> TakeRest(PassData pass)
    {
        var items = new List<Item>();
        while (pass.RewardCount < pass.PeriodValue && DailyPasses.Of(pass.PassType) is { } offer) items.AddRange(Take(pass, offer));
        return items;
    }

    static Item Unwrap(Item item) => item is EggItem { EggType: EggType.NORMAL } ? new EggItem(Random.Shared.GetItems(_surprises, 1)[0]) : item;

    static void TakeFree(Call call)
    {
        var (day, sheet) = (call.Player.DailyCount, DataRepository.Instance.ConstantsData);
        var type = call.Body.Enum<ItemType>("id");
        call.Include(nameof(User.DailyCount), nameof(User.OtherRewardDatas));
        if (type == ItemType.GoldTicket && day.GoldTicket < sheet.RVGoldTicketLimit) day.GoldTicket++;
        else if (type == ItemType.Pheromone && day.Pheromone < sheet.RVPheromoneLimit) day.Pheromone++;
        else
        {
            call.GiveNothing();
            return;
        }
        Mail.Send(call.Player, type, 1);
    }
}
