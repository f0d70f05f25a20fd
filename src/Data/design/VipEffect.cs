namespace Game;

/// <summary>What one VIP level brings.</summary>
public class VipEffect
{
    public float GrowthBoost { get; set; }
    public float MatingBoost { get; set; }
    public float IncubatingBoost { get; set; }
    public float HpBoost { get; set; }
    public float DamageBoost { get; set; }
    public int GroupBonus { get; set; }
    public int DefenceGroupBonus { get; set; }
}
