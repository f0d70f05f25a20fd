namespace Game;

/// <summary>A badge to be received.</summary>
public class MedalItem : Item
{
    public int MedalType { get; set; }
    public MedalTier Tier { get; set; }

    public Medal CreateMedal() => new() { Type = MedalType, Tier = Tier };
}
