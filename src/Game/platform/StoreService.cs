using Newtonsoft.Json;

namespace Game;

/// <summary>Something bought that the store keeps open until the game has taken it.</summary>
public record StorePurchase(string TransactionId, string ProductId, string Receipt);

/// <summary>
/// The store. Everything in it is free: it shows what a product would cost, and the game's own server signs the receipt.
/// Another store takes the place of this class and of nothing else.
/// </summary>
public class StoreService(StoreListener listener)
{
    const string FileName = "purchases.json";

    static readonly HttpClient Client = new() { Timeout = TimeSpan.FromSeconds(30) };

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

    public async Task Buy(StoreProduct product)
    {
        if (!await PurchaseSheet.Ask(product))
        {
            listener.OnPurchaseFailed(product, "UserCancelled");
            return;
        }
        StorePurchase purchase;
        try
        {
            using var form = new FormUrlEncodedContent([new("ProductId", product.Id)]);
            using var reply = await Client.PostAsync(Servers.Purchases + "sell", form);
            reply.EnsureSuccessStatusCode();
            var sale = Json.ReadObject(await reply.Content.ReadAsStringAsync());
            purchase = new StorePurchase((string)sale["transactionId"]!, product.Id, (string)sale["receipt"]!);
        }
        catch (Exception failure) when (failure is HttpRequestException or OperationCanceledException or JsonException)
        {
            listener.OnPurchaseFailed(product, failure.Message);
            return;
        }
        Open = [.. Open, purchase];
        listener.ProcessPurchase(purchase);
    }

    public void Confirm(StorePurchase purchase) => Open = [.. Open.Where(open => open.TransactionId != purchase.TransactionId)];
}
