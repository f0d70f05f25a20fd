using Newtonsoft.Json;

namespace Game;

/// <summary>Something bought that the store keeps open until the game has taken it, with what the buyer had chosen.</summary>
public record StorePurchase(string TransactionId, string ProductId, string Receipt, int[]? Choice = null);

/// <summary>
/// The store. Everything in it is free: it shows what a product would cost, and the game's own server signs the receipt.
/// Another store takes the place of this class and of nothing else.
/// </summary>
public class StoreService(StoreListener listener)
{
    const string FileName = "purchases.json";

    readonly HttpClient _client = new(NetworkManager.Carrier()) { Timeout = TimeSpan.FromSeconds(30) };

    /// <summary>
    /// Called once somebody has agreed to buy. Other stores take their time here, break off with a failure, or hand the goods
    /// over at a later start only, which is false; tests let this one do the same.
    /// </summary>
    public static Func<Task<bool>> Courier { get; set; } = () => Task.FromResult(true);

    static List<StorePurchase> Open
    {
        get => KeptList.Read<StorePurchase>(FileName);
        set => KeptList.Write(FileName, value);
    }

    public async Task Start()
    {
        await Task.Yield();
        listener.OnInitialized(this);
        Offer(_ => true);
    }

    /// <summary>Hands over again what an earlier try has left open.</summary>
    public void Offer(Func<StorePurchase, bool> isWanted)
    {
        foreach (var purchase in Open.Where(isWanted)) listener.ProcessPurchase(purchase);
    }

    public async Task Buy(StoreProduct product, int[]? choice)
    {
        if (!await PurchaseSheet.Ask(product))
        {
            listener.OnPurchaseFailed(product, "UserCancelled");
            return;
        }
        StorePurchase purchase;
        bool isHere;
        try
        {
            isHere = await Courier();
            using var form = new FormUrlEncodedContent([new("ProductId", product.Id)]);
            using var reply = await _client.PostAsync(Servers.Purchases + "sell", form);
            reply.EnsureSuccessStatusCode();
            var sale = Json.ReadObject(await reply.Content.ReadAsStringAsync());
            purchase = new StorePurchase((string)sale["transactionId"]!, product.Id, (string)sale["receipt"]!, choice);
        }
        catch (Exception failure) when (failure is HttpRequestException or IOException or OperationCanceledException or JsonException)
        {
            NetworkLoading.ShowConnectionPopup();
            listener.OnPurchaseFailed(product, failure.Message);
            return;
        }
        Open = [.. Open, purchase];
        if (isHere) listener.ProcessPurchase(purchase);
        else listener.OnPurchaseFailed(product, "Deferred");
    }

    public void Confirm(StorePurchase purchase) => Open = [.. Open.Where(open => open.TransactionId != purchase.TransactionId)];
}
