namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>How a creature looks, as the battle server tells it. The numbers mean what they mean in the player's own record.</summary>
public class SkinInfo
{
    public int PatternNum { get; set; }
    public int Skin_0 { get; set; }
    public int Skin_1 { get; set; }
    public int Skin_2 { get; set; }
    public int BodyColorNum { get; set; }
    public int BellyColorNum { get; set; }
    public int PatternColorNum { get; set; }
}
