namespace Game;

/// <summary>An egg to be received.</summary>
public class EggItem : Item
{
    public Define.EggType EggType { get; set; }
    public int GlowLevel { get; set; }
}
