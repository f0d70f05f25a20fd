namespace Game;

/// <summary>The "gacha" sheet: the lottery for bones.</summary>
public class GachaRepository
{
    public List<Item> BoneGachaItems { get; set; } = [];
    public int BoneGachaCost { get; set; } = 3000;

    /// <summary>Draws after which the rarest prize is certain.</summary>
    public int BoneGachaCeiling { get; set; } = 40;
}
