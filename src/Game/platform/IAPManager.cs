namespace Game;

public enum PurchaseStatus { PurchaseFailed = 0, ReceiptValid = 1, ReceiptInvalid = 2, ServerFail = 3, Restored = 4 }

/// <summary>The way to the store.</summary>
public static class IAPManager
{
    public static Action<PurchaseStatus, StoreProduct>? OnAfterPurchase;
    public static Action? OnBeforePurchase;
    public static Action<Exception>? OnException;
    public static Action<string>? OnInitFailed, OnFetchFailed;
    public static Action? OnRetryFailed;

    public static void AfterSceneLoad() { }

    public static void PurchaseProduct(string productId) => OnInitFailed?.Invoke("There is no store yet");

    public static StoreProduct? GetProduct(string iapKey) => null;
}
