namespace Game;

/// <summary>Rules of the "field" and "mbr" sheets.</summary>
static class FieldCheck
{
    const int Gold = 6;

    public static void Run(FieldRepository data, Faults faults)
    {
        faults.RequireKeys(data.HuntTargets.Keys, 0, Define.MapMaxLevel, nameof(data.HuntTargets));
        faults.RequireKeys(data.MiniGameTargets.Keys, 0, Define.MapMaxLevel, nameof(data.MiniGameTargets));
        foreach (var (map, targets) in data.HuntTargets)
        {
            faults.Require(targets.Length > Hunting.Large, $"{nameof(data.HuntTargets)}.{map}", $"needs prey of all sizes, the large from {Hunting.Large} on");
            foreach (var (index, prey) in targets.Index())
            {
                var key = $"{nameof(data.HuntTargets)}.{map}[{index}]";
                CheckPrey(prey, index, FieldEnemyType.NORMAL, key, faults);
                var size = index < Hunting.Medium ? 0 : index < Hunting.Large ? 1 : 2;
                faults.Require(prey.TargetType is >= 0 and <= 14 && prey.TargetType % 3 == size, key, $"TargetType must be of size {size} here");
                faults.Require(prey.TargetColor is >= 0 and <= 5, key, "TargetColor goes from 0 to 5");
            }
        }
        foreach (var (map, targets) in data.MiniGameTargets)
        {
            faults.RequireLength(targets.Length, 5, $"{nameof(data.MiniGameTargets)}.{map}");
            foreach (var (index, prey) in targets.Index())
            {
                var key = $"{nameof(data.MiniGameTargets)}.{map}[{index}]";
                CheckPrey(prey, Hunting.FirstGold + index, FieldEnemyType.MINIGAME, key, faults);
                faults.Require(prey.TargetType == Hunting.FirstGold + map, key, $"TargetType must be {Hunting.FirstGold + map}, the gold animal of its map");
                faults.Require(prey.TargetColor == Gold, key, $"TargetColor must be {Gold}, the gold that promises coins");
            }
        }
    }

    static void CheckPrey(FieldEnemy prey, int index, FieldEnemyType type, string key, Faults faults)
    {
        faults.Require(prey.TargetIndex == index, key, $"TargetIndex must be {index}, like its position");
        faults.Require(prey.UnitType == type, key, $"UnitType must be {(int)type}");
        faults.RequirePositive([prey.HP, prey.Damage], key);
        faults.Require(prey.Distance is >= 4 and <= 75, key, "Distance must lie between home (4) and boss (75)");
    }

    public static void RunBosses(MutantBossRepository data, Faults faults)
    {
        CheckBosses(data.BaseHp, data.BaseDamage, data.BaseBone, "", faults);
        if (data.BaseHp.Length > 0) CheckSteps([.. Enumerable.Range(0, data.BaseHp.Length + 1).Select(data.CalculateHp)], faults);
        foreach (var type in new[] { LevelPassType.NORMALMBR1, LevelPassType.NORMALMBR2, LevelPassType.NORMALMBR3 })
            faults.RequirePass(null, data.NormalMBRLevelPassData.GetValueOrDefault(type), $"{nameof(data.NormalMBRLevelPassData)}.{type}",
                levels: 50, tiers: 2);
    }

    /// <summary>The formulas go on from the last entry of each table.</summary>
    public static void CheckBosses(int[] hp, int[] damage, int[] bone, string path, Faults faults)
    {
        faults.RequirePositive(hp, $"{path}BaseHp");
        faults.RequirePositive(damage, $"{path}BaseDamage");
        faults.RequirePositive(bone, $"{path}BaseBone");
    }

    /// <summary>Players grow steadily, so no boss may keep them waiting, nor the first one behind the table.</summary>
    static void CheckSteps(List<int> hp, Faults faults)
    {
        var steps = hp.Zip(hp.Skip(1), (weaker, stronger) => stronger - weaker).ToList();
        for (var level = 1; level < steps.Count; level++)
            faults.Require(steps[level] >= steps[level - 1] && 2 * steps[level] <= 3 * steps[level - 1], $"BaseHp[{level}]",
                $"the next boss has {steps[level]} more, which must be {steps[level - 1]} to half as much again, like the step before");
    }
}
