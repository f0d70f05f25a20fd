namespace Game;

/// <summary>What the player has done in one event.</summary>
public abstract class BaseUserEvent
{
    public int EventId { get; set; }
    public bool IsReplaced { get; set; }

    /// <summary>Purchases made during this event, by product.</summary>
    public Dictionary<string, int>? IapHistory { get; set; }

    /// <summary>Points for purchases made during this event.</summary>
    public int IapPoint { get; set; }

    public int GetIAPPurchaseCount(string? productId) =>
        productId is null ? 0 : IapHistory?.GetValueOrDefault(productId) ?? 0;
}
