using Newtonsoft.Json;

namespace Game;

/// <summary>A number of things of one kind: reward, price or goods.</summary>
[JsonConverter(typeof(ItemConverter))]
public class Item
{
    public Define.ItemType Type { get; set; }
    public int Amount { get; set; }

    /// <summary>Weight in a draw, in percent.</summary>
    public float Prop { get; set; }

    public DateTimeOffset? ExpiredAt { get; set; }
}
