namespace Game;

/// <summary>One product as the store lists it.</summary>
public record StoreProduct(string Id, float Price, bool IsConsumable);
