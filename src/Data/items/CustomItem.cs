namespace Game;

/// <summary>A box from which the player chooses.</summary>
public class CustomItem : Item
{
    public CustomItem() { }

    public CustomItem(List<Item>? items) : base(Define.ItemType.CustomItem, 1) => Items = items ?? [];

    public List<Item> Items { get; set; } = [];

    /// <summary>How many of them.</summary>
    public int SelectCount { get; set; }

    public override Item DeepCopy() => new CustomItem([.. Items]) { Type = Type, Amount = Amount };
}
