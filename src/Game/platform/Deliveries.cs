namespace Game;

/// <summary>
/// What the player has paid for and the game server has not granted yet. It is kept on disk, and each purchase travels
/// under its own transaction, which the server counts once.
/// </summary>
public static class Deliveries
{
    const string FileName = "deliveries.json", Current = "CurrentIAP_TransactionId";

    /// <summary>A refusal stops the game. One that stays must not keep the player out for ever, if it is about the purchase itself.</summary>
    const int MostRefusals = 3;

    static readonly HashSet<string> _underWay = [];

    record Delivery(string TransactionId, string ProductId, string? UserId, int Refusals = 0, int[]? Choice = null);

    static List<Delivery> Read() => KeptList.Read<Delivery>(FileName);

    static void Write(List<Delivery> deliveries) => KeptList.Write(FileName, deliveries);

    /// <summary>False for one that is known already.</summary>
    internal static bool Add(StorePurchase purchase)
    {
        var deliveries = Read();
        if (deliveries.Exists(delivery => delivery.TransactionId == purchase.TransactionId)) return false;
        Write([.. deliveries, new Delivery(purchase.TransactionId, purchase.ProductId, AuthManager.AuthInfo.UserId, Choice: purchase.Choice)]);
        return true;
    }

    /// <summary>The player's own open deliveries of a product. All of them wait to be asked for again.</summary>
    internal static IReadOnlyList<string> Of(string productId)
    {
        List<string> open = [.. Mine(productId).Select(delivery => delivery.TransactionId)];
        _underWay.ExceptWith(open);
        return open;
    }

    static IEnumerable<Delivery> Mine(string productId) => Read().Where(delivery =>
        delivery.ProductId == productId && delivery.UserId == AuthManager.AuthInfo.UserId && delivery.Refusals < MostRefusals);

    /// <summary>The one whose turn it is.</summary>
    static Delivery? Next(string productId) => Mine(productId).FirstOrDefault(delivery => !_underWay.Contains(delivery.TransactionId));

    internal static bool IsOpen(string productId) => Next(productId) != null;

    /// <summary>What the player had chosen for it.</summary>
    internal static int[]? ChoiceOf(string productId) => Next(productId)?.Choice;

    /// <summary>The transaction that the next request is to grant; empty when nothing was bought.</summary>
    internal static string Take(string productId)
    {
        var id = Next(productId)?.TransactionId ?? "";
        if (id != "") _underWay.Add(id);
        Prefs.SetString(Current, id);
        Prefs.Save();
        return id;
    }

    internal static void Finish(string transactionId, NetworkRequest grant)
    {
        _underWay.Remove(transactionId);
        if (Prefs.GetString(Current) == transactionId) Prefs.SetString(Current, "");
        var deliveries = Read();
        var place = deliveries.FindIndex(delivery => delivery.TransactionId == transactionId);
        if (place < 0) return;
        // An empty reply comes from somewhere on the way, and not from who grants.
        if (grant.IsSuccess && grant.Result != "") deliveries.RemoveAt(place);
        else if (grant.Refusal == (int)NetworkErrorCode.RequestError) deliveries[place] = deliveries[place] with { Refusals = deliveries[place].Refusals + 1 };
        Write(deliveries);
    }
}
