namespace Game;

/// <summary>A box from which the player chooses.</summary>
public class CustomItem : Item
{
    public List<Item> Items { get; set; } = [];
    public int SelectCount { get; set; }
}
