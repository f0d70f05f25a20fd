namespace Game;

/// <summary>An egg to be received.</summary>
public class EggItem : Item
{
    public EggItem() { }

    public EggItem(Define.EggType type, float prop = 0) : base(Define.ItemType.Egg, 1, prop) => EggType = type;

    public EggItem(int hp, int damage, int speed, int glowLevel) : this(Define.EggType.STAT) =>
        (Hp, Damage, Speed, GlowLevel) = (hp, damage, speed, glowLevel);

    public Define.EggType EggType { get; set; }
    public int Hp { get; set; }
    public int Damage { get; set; }
    public int Speed { get; set; }
    public int GlowLevel { get; set; }

    public override bool IsLike(Item entry) => entry is EggItem { Type: Define.ItemType.Egg } egg && egg.EggType == EggType;

    public override Item DeepCopy()
    {
        var copy = (EggItem)base.DeepCopy();
        copy.Hp = copy.Damage = copy.Speed = copy.GlowLevel = 0;
        return copy;
    }
}
