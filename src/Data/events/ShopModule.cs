namespace Game;

public interface IShopModule
{
    /// <summary>The coins of this event's shop.</summary>
    int ShopPoint { get; set; }
    ShopModule Shop { get; set; }
}

/// <summary>The player's purchases in an event's shop.</summary>
public class ShopModule
{
    /// <summary>One entry for each place on the shelf.</summary>
    public List<ShopUserData> Items { get; set; } = [];

    /// <summary>Draws so far towards the certain prize.</summary>
    public int CeilingCount { get; set; }

    public ShopUserData GetItem(int index) =>
        index >= 0 && index < Items.Count ? Items[index] : throw new ArgumentOutOfRangeException(nameof(index), index, "Cannot found item");

    /// <summary>Whether so many coins still buy anything.</summary>
    public bool IsPurchasable(int point, ShopModuleData moduleData) => Items.Exists(slot =>
    {
        var item = moduleData.ShopItems[slot.Id];
        return item.Left(slot.PurchaseCount) > 0 && point >= item.GetPrice(slot.Discount);
    });
}
