namespace Game;

public enum IAPStatus { Success, PurchaseFailed, ProductDoesNotExist, ProductNotRegistered, StoreListenerNotInitialized }

public enum PurchaseStatus { PurchaseFailed, ReceiptValid, ReceiptInvalid, ServerFail, Restored }

/// <summary>The way to the store: what can be bought, what happens when it has been, and who wants to know.</summary>
public static class IAPManager
{
    static StoreListener? _storeListener;

    public static event Action? OnBeforePurchase;
    public static event Action<PurchaseStatus, StoreProduct>? OnAfterPurchase;

    /// <summary>An attempt to have a receipt checked has failed.</summary>
    public static event Action<Exception>? OnException;
    public static event Action<string>? OnInitFailed;

    /// <summary>The last attempt has failed too.</summary>
    public static event Action? OnRetryFailed;

    public static event Action? OnStoreListenerInitialized;

    public static void AfterSceneLoad()
    {
        _storeListener = null;
        MainThreadDispatcher.EnqueueAsync(Initialize).Forget();
    }

    static void Initialize()
    {
        if (!Velkard.isInitialized)
        {
            Velkard.onVelkardInitialized += Initialize;
            return;
        }
        VelkardLogger.Info("Initializing IAP Manager");
        var products = DataRepository.Instance.IAPAdditionalRepository.GetStoreProducts();
        if (products.Count == 0) OnInitFailed?.Invoke("Failed to initialize Store Listener: no products");
        else new StoreService(new StoreListener(products)).Start().Forget();
    }

    internal static void Open(StoreListener listener)
    {
        _storeListener = listener;
        var waiting = OnStoreListenerInitialized;
        OnStoreListenerInitialized = null;
        waiting?.Invoke();
    }

    // --- What the store has to say

    internal static void Tell(PurchaseStatus status, StoreProduct product) => OnAfterPurchase?.Invoke(status, product);

    internal static void Tell(Exception failure) => OnException?.Invoke(failure);

    internal static void TellRetryFailed() => OnRetryFailed?.Invoke();

    internal static void TellBeforePurchase() => OnBeforePurchase?.Invoke();

    // --- What the game asks of it

    /// <summary>Says what a purchase of the product brings. What was paid for and not handed over yet follows at once.</summary>
    public static IAPStatus RegisterProduct(string productId, Action onPurchase)
    {
        if (_storeListener != null) return _storeListener.RegisterProducts(productId, onPurchase);
        VelkardLogger.Info($"Store listener is not created yet. {productId} will be registered when it gets initialized");
        OnStoreListenerInitialized += () => RegisterProduct(productId, onPurchase);
        return IAPStatus.StoreListenerNotInitialized;
    }

    /// <summary>What the player has chosen for the product travels with the purchase, however long that takes.</summary>
    public static IAPStatus PurchaseProduct(string productId, int[]? choice = null)
    {
        if (_storeListener != null) return _storeListener.PurchaseProduct(productId, choice);
        VelkardLogger.Warn("Store listener is not created yet");
        return IAPStatus.StoreListenerNotInitialized;
    }

    public static IAPStatus RegisterAndPurchaseProduct(string productId, Action onPurchase) =>
        RegisterProduct(productId, onPurchase) is not IAPStatus.Success and var refusal ? refusal : PurchaseProduct(productId);

    public static void RestorePurchase() => VelkardLogger.Info("Calling Restore is not required on this platform");

    /// <summary>None while the store is not open.</summary>
    public static StoreProduct? GetProduct(string productId) => _storeListener?.Find(productId);
}
