namespace Game;

/// <summary>The "mbr" sheet: the mutant boss at every level, and the passes of its raid.</summary>
public class MutantBossRepository
{
    public int[] BaseHp { get; set; } = [];
    public int[] BaseDamage { get; set; } = [];
    public int[] BaseBone { get; set; } = [];
    public Dictionary<LevelPassType, List<LevelPassData>> NormalMBRLevelPassData { get; set; } = [];

    public int CalculateHp(int level) => BossGrowth.Hp(BaseHp, level, perLevel: 400, perTenth: 1000);

    public int CalculateDamage(int level) => BossGrowth.Damage(BaseDamage, level, CalculateHp(level));

    public int CalculateBone(int level) => BaseBone[Math.Min(level, BaseBone.Length - 1)] + level * 200;
}
