namespace Game;

/// <summary>How strong the enemies of a stage are.</summary>
public class PostApocalypseState
{
    public int BossHp { get; set; }
    public int BossDamage { get; set; }
    public int UnitHp { get; set; }
    public int UnitDamage { get; set; }
    public int WallHp { get; set; }
    public int CatapultHp { get; set; }
    public int CatapultDamage { get; set; }

    /// <summary>Golden claws for the boss.</summary>
    public int Reward { get; set; }
}
