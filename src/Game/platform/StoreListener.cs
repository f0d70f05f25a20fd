using System.Collections;
using System.Globalization;
using System.Net;

namespace Game;

/// <summary>One product, and what buying it brings.</summary>
public class ProductData(StoreProduct product)
{
    public StoreProduct Product => product;

    public Action? _onPurchase { get; set; }

    public bool isRegistered => _onPurchase != null;
}

/// <summary>Takes purchases from the store, has their receipts checked and sees to it that each is handed over.</summary>
public class StoreListener(IEnumerable<StoreProduct> products)
{
    const string POST_VALIDATION = "receipt/validate", PUT_CONFIRM = "receipt/confirmpurchase";
    const int MostTries = 5;
    const float Pause = 5;

    readonly HttpClient _httpClient = new(NetworkManager.Carrier()) { Timeout = TimeSpan.FromSeconds(30) };

    /// <summary>No longer sold. Old purchases of them are closed without a word.</summary>
    static readonly HashSet<string> invalidIAPKey =
    [
        "zorvik_2xmapspeed", "zorvik_2xmeatreward", "zorvik_everlastfever_combination_cooltime",
        "zorvik_everlastfever_combination_ct_ph150", "zorvik_everlastfever_combination_mr_ph150",
        "zorvik_everlastfever_combination_mutationrate", "zorvik_everlastfever_cooltime", "zorvik_everlastfever_mutationrate",
    ];

    readonly Dictionary<string, ProductData> _products = products.ToDictionary(product => product.Id, product => new ProductData(product));

    /// <summary>Taken from the store in this run. Those whose receipt nobody has confirmed can be taken again.</summary>
    readonly HashSet<string> _taken = [];

    /// <summary>The player has heard that they hang. To say it at every try would lock the game for as long as the purchase server is away.</summary>
    readonly HashSet<string> _hanging = [];
    StoreService? _store;

    public StoreProduct? Find(string productId) => _products.GetValueOrDefault(productId)?.Product;

    public void OnInitialized(StoreService store)
    {
        VelkardLogger.Info("Initialized Store Listener");
        _store = store;
        IAPManager.Open(this);
    }

    public IAPStatus RegisterProducts(string productId, Action onPurchase)
    {
        if (!_products.TryGetValue(productId, out var product))
        {
            VelkardLogger.Warn($"{productId} does not exist in VelkardProducts");
            return IAPStatus.ProductDoesNotExist;
        }
        product._onPurchase = onPurchase;
        // Handed over before, perhaps, but the game has started again and nobody knows whether the server heard of it.
        foreach (var _ in Deliveries.Of(productId)) onPurchase();
        _store!.Offer(purchase => purchase.ProductId == productId);
        return IAPStatus.Success;
    }

    public IAPStatus PurchaseProduct(string productId, int[]? choice)
    {
        if (!_products.TryGetValue(productId, out var product))
        {
            VelkardLogger.Warn($"{productId} does not exist in VelkardProducts");
            return IAPStatus.ProductDoesNotExist;
        }
        if (!product.isRegistered)
        {
            VelkardLogger.Warn($"{productId} is not registered with any rewarding callback. It is NOT safe to process purchase.");
            return IAPStatus.ProductNotRegistered;
        }
        IAPManager.TellBeforePurchase();
        VelkardLogger.Info($"Purchasing product : '{productId}'");
        _store!.Buy(product.Product, choice).Forget();
        return IAPStatus.Success;
    }

    public void OnPurchaseFailed(StoreProduct product, string reason)
    {
        VelkardLogger.Info($"Failed purchasing : {product.Id}\nPurchase failure reason : {reason}");
        IAPManager.Tell(PurchaseStatus.PurchaseFailed, product);
    }

    public void ProcessPurchase(StorePurchase purchase)
    {
        if (invalidIAPKey.Contains(purchase.ProductId))
        {
            _store!.Confirm(purchase);
            return;
        }
        // One that this version does not know stays open for the next.
        if (!_products.TryGetValue(purchase.ProductId, out var product) || !_taken.Add(purchase.TransactionId)) return;
        VelkardLogger.Info($"ProcessPurchase : {purchase.ProductId}");
        Attribution.Event("purchase");
        MainThreadDispatcher.Instance.StartRoutine(ValidateReceiptFromServer(purchase, product));
    }

    /// <summary>An answer that is no clear yes is asked for again, a few times.</summary>
    IEnumerator ValidateReceiptFromServer(StorePurchase purchase, ProductData product)
    {
        var form = VerificationFormData.Of(purchase, product.Product);
        var status = PurchaseStatus.ReceiptValid;
        for (var tries = 1; tries <= MostTries; tries++)
        {
            var request = _httpClient.PostAsync(Servers.Purchases + POST_VALIDATION, new FormUrlEncodedContent(form));
            yield return request;
            var answer = AnswerOf(request);
            if (answer == HttpStatusCode.OK)
            {
                status = PurchaseStatus.ReceiptValid;
                GrantRewardAndConfirmPurchase(purchase, product);
                break;
            }
            if (answer == HttpStatusCode.Conflict)
            {
                // The game ended between the two confirmations. The goods were on their way before the first.
                VelkardLogger.Info("Reprocessing already consumed product, probably android?");
                _store!.Confirm(purchase);
                status = PurchaseStatus.Restored;
                break;
            }
            status = answer == HttpStatusCode.BadRequest ? PurchaseStatus.ReceiptInvalid : PurchaseStatus.ServerFail;
            VelkardLogger.Info($"Receipt validation failed: {answer}");
            if (tries == MostTries)
            {
                _taken.Remove(purchase.TransactionId);
                if (_hanging.Add(purchase.TransactionId)) IAPManager.TellRetryFailed();
            }
            yield return Wait.RealSeconds(Pause);
        }
        IAPManager.Tell(status, product.Product);
    }

    /// <summary>None when the server could not be reached.</summary>
    static HttpStatusCode? AnswerOf(Task<HttpResponseMessage> request)
    {
        if (request.IsCompletedSuccessfully)
        {
            using var reply = request.GetAwaiter().GetResult();
            return reply.StatusCode;
        }
        IAPManager.Tell(request.Exception?.GetBaseException() ?? new TaskCanceledException(request));
        return null;
    }

    void GrantRewardAndConfirmPurchase(StorePurchase purchase, ProductData product)
    {
        // On disk before anybody closes the purchase, so that it cannot get lost in between.
        if (Deliveries.Add(purchase)) product._onPurchase?.Invoke();

        var count = Prefs.GetInt("TotalPurchaseCount") + 1;
        Prefs.SetInt("TotalPurchaseCount", count);
        var price = product.Product.Price.ToString(CultureInfo.InvariantCulture);
        EventTracker.LogCustomEvent("InAppPurchase", "Day_PruchaseCount_Price", $"IAP_{Prefs.GetInt("PlayDayTotal")}_{count}_{price}");

        ConfirmReceipt(purchase).Forget();
        VelkardLogger.Info("Valid purchase, confirming pending purchase");
        _store!.Confirm(purchase);
    }

    async Task ConfirmReceipt(StorePurchase purchase)
    {
        try
        {
            using var reply = await _httpClient.PutAsync(
                $"{Servers.Purchases}{PUT_CONFIRM}?platform=Android&transactionId={Uri.EscapeDataString(purchase.TransactionId)}", null);
        }
        catch (Exception lost) when (lost is HttpRequestException or OperationCanceledException)
        {
            // The store closes the purchase all the same, and the delivery is on disk.
            VelkardLogger.Info($"Confirmation lost: {lost.Message}");
        }
    }
}
