using Newtonsoft.Json;

namespace Game;

/// <summary>A number of things of one kind: reward, price or goods.</summary>
[JsonConverter(typeof(ItemConverter))]
public class Item
{
    public Item() { }

    public Item(Define.ItemType type, int amount, float prop = 0, DateTimeOffset? expiredAt = null) =>
        (Type, Amount, Prop, ExpiredAt) = (type, amount, prop, expiredAt);

    public Define.ItemType Type { get; set; }
    public int Amount { get; set; }

    /// <summary>Weight in a draw, in percent.</summary>
    public virtual float Prop { get; set; }

    [Granted] public DateTimeOffset? ExpiredAt { get; set; }

    /// <summary>The same thing to give away. What only the original knows, such as its chance, stays behind.</summary>
    public virtual Item DeepCopy()
    {
        var copy = (Item)MemberwiseClone();
        copy.Prop = 0;
        return copy;
    }

    /// <summary>So many of the very same thing.</summary>
    public Item Times(int count)
    {
        var all = (Item)MemberwiseClone();
        all.Amount *= count;
        return all;
    }

    /// <summary>Whether this one can be counted into that entry of a list. Each kind knows what else must agree.</summary>
    public virtual bool IsLike(Item entry) => entry.Type == Type;

    /// <summary>By how much an entry grows when this one joins it.</summary>
    [JsonIgnore]
    public virtual int Share => Amount;

    public bool IsSameItem(Item item) =>
        Type == item.Type && Amount == item.Amount
        && (this is not EggItem egg || item is not EggItem other || egg.EggType == other.EggType);
}
