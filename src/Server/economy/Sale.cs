namespace Server;

/// <summary>One transaction of the store whose receipt was good.</summary>
public class Sale
{
    public string Product { get; set; } = "";

    /// <summary>The game has taken it, and its receipt is used up.</summary>
    public bool IsConfirmed { get; set; }

    /// <summary>The player has the goods.</summary>
    public bool IsGranted { get; set; }

    /// <summary>
    /// Takes the sale that the request names. Null when its goods were given before: a request that comes again is no fault.
    /// </summary>
    public static Sale? Open(Call call, Predicate<string> isWanted)
    {
        if (call.Desk.Find<Sale>(call.Body.Text("transactionId")) is not { } sale || !isWanted(sale.Product)) throw Refusal.Wrong("nobody has paid for this");
        if (sale.IsGranted) return null;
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
        GivingOperations.AddGift(tribe, extra.TribeGift, Product, player.HideNameOnGift ? "" : player.UserName, call.Now);
        call.Tell(tribe);
    }
}
