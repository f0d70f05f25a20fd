namespace Game;

/// <summary>Values to try a stage with, in place of the event's and of the creatures' own.</summary>
public class PostApocalypseOverrideData
{
    /// <summary>From 1.</summary>
    public int stageNum { get; set; } = 1;

    public int playerUnitHp { get; set; }
    public bool playerHpOverride { get; set; }
    public int playerDamage { get; set; }
    public bool playerDamageOverride { get; set; }
    public int playerSpeed { get; set; }
    public bool playerSpeedOverride { get; set; }

    // Of the event's strengths, by stage. Where a list ends, they stay as they are.
    public List<float> enemyUnitHpFactors { get; set; } = [];
    public List<float> enemyUnitDamageFactors { get; set; } = [];
    public List<float> enemyWallHpFactors { get; set; } = [];
    public List<float> enemyCatapultHpFactors { get; set; } = [];
    public List<float> enemyCatapultDamageFactors { get; set; } = [];
    public List<float> bossHpFactors { get; set; } = [];
    public List<float> bossDamageFactors { get; set; } = [];

    public void ApplyTo(PostApocalypseData sheet)
    {
        Multiply(sheet.EnemyHpModifier, enemyUnitHpFactors);
        Multiply(sheet.EnemyDamageModifier, enemyUnitDamageFactors);
        Multiply(sheet.WallHpModifier, enemyWallHpFactors);
        Multiply(sheet.CatapultHpModifier, enemyCatapultHpFactors);
        Multiply(sheet.CatapultDamageModifier, enemyCatapultDamageFactors);
        Multiply(sheet.BossHpModifier, bossHpFactors);
        Multiply(sheet.BossDamageModifier, bossDamageFactors);
    }

    public void ApplyTo(Status creature)
    {
        if (playerHpOverride) creature.Hp = playerUnitHp;
        if (playerDamageOverride) creature.Damage = playerDamage;
        if (playerSpeedOverride) creature.Speed = playerSpeed;
    }

    static void Multiply(List<int> strengths, List<float> factors)
    {
        foreach (var (stage, factor) in factors.Take(strengths.Count).Index()) strengths[stage] = (int)(strengths[stage] * factor);
    }
}
