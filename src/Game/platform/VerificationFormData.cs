using System.Globalization;

namespace Game;

/// <summary>What the purchase server is told about a receipt.</summary>
public static class VerificationFormData
{
    public static List<KeyValuePair<string, string>> Of(StorePurchase purchase, StoreProduct product) =>
    [
        new("Platform", "Android"),
        new("BundleId", Velkard.BundleId),
        new("Receipt", purchase.Receipt),
        new("ProductId", purchase.ProductId),
        new("TransactionId", purchase.TransactionId),
        new("AppleOriginalTransactionId", ""),
        new("Currency", "USD"),
        new("Price", product.Price.ToString(CultureInfo.InvariantCulture)),
        new("ProductType", product.IsConsumable ? "Consumable" : "NonConsumable"),
        new("IsResotre", "False"),
        new("UserId", Prefs.GetString("UserId")),
        new("CustomData", Prefs.GetString("Last_KPI")),
    ];
}
