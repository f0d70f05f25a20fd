namespace Server;

/// <summary>One transaction of the store, kept from the moment at which the player has the goods.</summary>
public class Sale
{
    /// <summary>Far more than anybody leaves unopened. The game asks for what it was not given at each start, so the next purchase only waits.</summary>
    const int MostUnopened = 1000;

    public string Product { get; set; } = "";

    /// <summary>The game has taken it, and its receipt is used up.</summary>
    public bool IsConfirmed { get; set; }

    /// <summary>The player has the goods.</summary>
    public bool IsGranted { get; set; }

    /// <summary>
    /// Takes the sale that the request names. Null when its goods were given before, since a request that comes again is no fault, or
    /// while there is no room for them.
    /// </summary>
    public static Sale? Open(Call call, Predicate<string> isWanted)
    {
        var id = call.Body.Text("transactionId");
        var sale = call.Desk.Find<Sale>(id);
        if ((sale?.Product ?? call.Tokens?.FindProduct(id)) is not { } product || !isWanted(product)) throw Refusal.Wrong("nobody has paid for this");
        if (sale is { IsGranted: true } || call.IsTooLate(call.Player.IapRewardDatas.Count + call.Player.OtherRewardDatas.Count >= MostUnopened)) return null;
        if (sale is null) call.Desk.Add(id, sale = new Sale { Product = product });
        sale.IsGranted = true;
        sale.Count(call);
        return sale;
    }

    void Count(Call call)
    {
        var (player, sheet) = (call.Player, DataRepository.Instance);
        player.IapCounter++;
        player.IapHistory[Product] = player.IapHistory.GetValueOrDefault(Product) + 1;
        if (!player.DailyCount.WeeklyIapPurchase.TryGetValue(Product, out var thisWeek))
            player.DailyCount.WeeklyIapPurchase[Product] = thisWeek = new ItemPurchase();
        thisWeek.Amount++;
        if (sheet.IAPData.IAPUserPromotionPurchaseKeys.TryGetValue(Product, out var promotion))
            player.UserPromotion.Find(offer => offer.PromotionType == promotion)?.PurchaseKeys.Add(Product);

        if (!sheet.IAPAdditionalRepository.IAPAdditionalDatas.TryGetValue(Product, out var extra)) return;
        player.Vip.Gain(extra.VIPExp);
        if (extra.TribeGift <= 0 || Belonging.TribeOf(call.Desk, player) is not { } tribe) return;
        GivingOperations.AddGift(tribe, extra.TribeGift, Product, player.Id, player.HideNameOnGift ? "" : player.UserName, call.Now);
        call.Tell(tribe);
    }
}
