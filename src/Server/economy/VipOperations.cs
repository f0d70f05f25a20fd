namespace Server;

/// <summary>Days and experience of a VIP, for gold tickets.</summary>
public static class VipOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/vip-active"] = BuyDays;
        api["user/vip-exp"] = BuyExp;
        // Nobody sells souvenirs here, so there are never any points to fetch.
        api["user/claim-giftshop"] = call => call.Include(nameof(User.Vip));
    }

    static ConstantsData Sheet => DataRepository.Instance.ConstantsData;

    static T Chosen<T>(Call call, List<T> offers) where T : class =>
        offers.ElementAtOrDefault(call.Body.Int("index")) ?? throw Refusal.Wrong("there is no such offer");

    static void BuyDays(Call call)
    {
        var offer = Chosen(call, Sheet.VipActiveCosts);
        Purse.Take(call, Define.ItemType.GoldTicket, offer.Cost);
        Goods.Give(call.Document!, new Item(Define.ItemType.VIP, offer.Days));
    }

    static void BuyExp(Call call)
    {
        if (call.IsTooLate(call.Player.Vip.IsHighest)) return;
        var offer = Chosen(call, Sheet.VipExpPurchases);
        Purse.Take(call, Define.ItemType.GoldTicket, offer.Cost);
        call.Player.Vip.Gain(offer.Exp);
    }
}
