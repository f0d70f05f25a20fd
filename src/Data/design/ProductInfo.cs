namespace Game;

/// <summary>One product of a shop page; several steps share its key.</summary>
public class ProductInfo
{
    public string Key { get; set; } = "";
    public int MaxCount { get; set; }
    public Define.ItemType MainItemType { get; set; }
    public ShowCondition ShowCondition { get; set; }

    /// <summary>The store's key for the step that this player can buy now. The last step stays on offer.</summary>
    public string GetProductKey(User player) => $"{Key}_{Math.Min(player.CountWeeklyPurchases(Key) + 1, MaxCount)}";
}
