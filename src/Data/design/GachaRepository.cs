namespace Game;

/// <summary>The "gacha" sheet: the lottery for bones.</summary>
public class GachaRepository
{
    /// <summary>Whoever is in a hurry draws so many at once, also from the machines of events.</summary>
    public const int ManyDraws = 10;

    public List<Item> BoneGachaItems { get; set; } = [];
    public int BoneGachaCost { get; set; } = 3000;

    /// <summary>Draws after which the rarest prize is certain.</summary>
    public int BoneGachaCeiling { get; set; } = 40;
}
