using System.Globalization;

namespace Game;

/// <summary>One product as the store lists it.</summary>
public record StoreProduct(string Id, float Price, bool IsConsumable)
{
    public string LocalPrice => Price.ToString("$0.00", CultureInfo.InvariantCulture);
}
