namespace Game;

/// <summary>
/// Plays battles against the guards of a loot point (space) and against the boss of a map (Z), and logs how many groups it
/// took. For whoever changes the balance; no scene of the game holds it.
/// </summary>
public class BattleTestCode : Component
{
    const int HpPerLevel = 10;
    const float LevelSpread = 0.1f, HealthShare = 0.7f;

    public int GroupCount { get; set; }
    public int UnitHP { get; set; }
    public int UnitDamage { get; set; }

    /// <summary>Raids are played with the health and damage that are set, not with those of the map.</summary>
    public bool IsUseCustom { get; set; }

    public int EnemyHP { get; set; }
    public int EnemyDamage { get; set; }
    public int MapLevel { get; set; }

    /// <summary>Of the three on each map.</summary>
    public int LootIndex { get; set; }

    public int _enemyCount { get; set; } = 6;

    /// <summary>How strong guards are on each map, by the level of their point.</summary>
    public float[] _levelBalancer { get; set; } = [1, 2.2f, 3.4f, 6.2f, 9];

    public int[] MapBossHp { get; set; } = [4000, 16400, 32800, 94000, 374000];
    public int[] MapBossDamage { get; set; } = [100, 430, 960, 1340, 2100];
    public int[] LootPointLevel { get; set; } = [10, 20, 30, 40, 60, 80, 100, 120, 140, 160, 180, 200, 230, 260, 300];
    public int[] GroupUnitCount { get; set; } = [3, 4, 5, 7, 9, 11, 13];

    int LootPlace => LootIndex + 3 * MapLevel;

    protected override void OnUpdate()
    {
        if (Input.KeyDown(Key.Space)) LootSimulation();
        if (Input.KeyDown(Key.Z)) RaidSimulation();
    }

    static int Random(int below) => below <= 0 ? 0 : Device.Random.Next(below);

    static int Round(float value) => (int)MathF.Round(value, MidpointRounding.ToEven);

    /// <summary>A creature as strong as the place asks for.</summary>
    void SetUnit(int level) => (UnitHP, UnitDamage) = (level / 2 * HpPerLevel, level / 2);

    public void LootSimulation()
    {
        GroupCount = Constants.GroupUnitCount[MapLevel];
        var level = Constants.LootPointLevel[LootPlace];
        SetUnit(level);
        var strength = (int)(_levelBalancer[MapLevel] * (level + Random(Round(level * LevelSpread))));
        var health = Round(strength * HealthShare);
        (EnemyHP, EnemyDamage) = (health * HpPerLevel, strength - health);
        if (!CanEnd(EnemyDamage, _enemyCount)) return;

        var (units, enemies, tries) = (NewGroup(), Enumerable.Repeat(EnemyHP, _enemyCount).ToList(), 1);
        while (true)
        {
            Strike(units.Count, enemies, UnitDamage);
            if (enemies.Count == 0) break;
            Strike(enemies.Count, units, EnemyDamage);
            if (units.Count > 0) continue;
            units = NewGroup();
            tries++;
        }
        Log.Info(Outcome(tries, units)
            + $"\nUnitHP : {UnitHP} / UnitDamage : {UnitDamage} EnemyHP : {EnemyHP} / EnemyDamage : {EnemyDamage} / LootLevel = {strength * 6} / GroupCount = {GroupCount}");
    }

    public void RaidSimulation()
    {
        var (boss, damage) = (MapBossHp[MapLevel], MapBossDamage[MapLevel]);
        GroupCount = 2 * GroupUnitCount[MapLevel];
        if (!IsUseCustom) SetUnit(LootPointLevel[LootPlace]);
        if (!CanEnd(damage, 1)) return;

        for (var tries = 1; ; tries++)
        {
            var units = NewGroup();
            while (units.Count > 0)
            {
                for (var i = 0; i < units.Count && boss > 0; i++) boss -= UnitDamage;
                if (boss < 1)
                {
                    Log.Info(Outcome(tries, units) + $"\nUnitHP : {UnitHP} / UnitDamage : {UnitDamage} / GroupCount = {GroupCount}");
                    return;
                }
                Strike(1, units, damage);
            }
        }
    }

    List<int> NewGroup() => [.. Enumerable.Repeat(UnitHP, GroupCount)];

    /// <summary>Each blow meets one of them by lot; who has no health left falls.</summary>
    static void Strike(int blows, List<int> targets, int damage)
    {
        for (; blows > 0 && targets.Count > 0; blows--)
        {
            var target = Random(targets.Count);
            targets[target] -= damage;
            if (targets[target] < 1) targets.RemoveAt(target);
        }
    }

    string Outcome(int tries, List<int> units) => string.Create(System.Globalization.CultureInfo.InvariantCulture,
        $"Try Count : {tries} Unit Live Count : {units.Count} HP Percent : {(float)units.Sum() / (GroupCount * UnitHP)}");

    /// <summary>A fight without blows or fighters would go on for ever.</summary>
    bool CanEnd(int enemyDamage, int enemies)
    {
        if (UnitDamage > 0 && UnitHP > 0 && enemyDamage > 0 && GroupCount > 0 && enemies > 0) return true;
        Log.Info($"No battle : GroupCount = {GroupCount} / UnitHP : {UnitHP} / UnitDamage : {UnitDamage} / EnemyDamage : {enemyDamage}");
        return false;
    }
}
