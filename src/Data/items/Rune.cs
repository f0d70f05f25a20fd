namespace Game;

/// <summary>A rune that the player owns.</summary>
public class Rune
{
    /// <summary>Negative until the first copy is put to use.</summary>
    public int Level { get; set; }

    /// <summary>Copies in stock.</summary>
    public int Count { get; set; }
    public bool IsLock { get; set; }
}

/// <summary>A set of runes to fight with.</summary>
public class RuneSlot
{
    /// <summary>A rune's id in each place; 0 is empty and -1 locked.</summary>
    public int[] Slots { get; set; } = [];

    public bool IsEquipped(int runeId) => Slots.Contains(runeId);
}
