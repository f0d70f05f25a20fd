namespace Game;

/// <summary>A badge to be received.</summary>
public class MedalItem : Item
{
    public MedalItem() { }

    public MedalItem(int medalType, MedalTier tier) : base(Define.ItemType.Medal, 1) => (MedalType, Tier) = (medalType, tier);

    public MedalItem(int medalType, int tier) : this(medalType, (MedalTier)tier) { }

    public int MedalType { get; set; }
    public MedalTier Tier { get; set; }

    public Medal CreateMedal() => new() { Type = MedalType, Tier = Tier };
}
