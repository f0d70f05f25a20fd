namespace Game;

/// <summary>Rules of the rune tables.</summary>
static class RuneCheck
{
    public static void Run(string folder, List<DataFault> all)
    {
        var tables = new RuneTables();
        foreach (var name in RuneTables.Names) Read(name);

        var faults = new Faults("runes/base.csv", all);
        foreach (var id in tables.Runes.Keys.Except(Define.RuneInfoFlags.Keys))
            faults.Add($"{id}", $"{nameof(Define.RuneInfoFlags)} does not say what its description shows");
        foreach (var (id, shown) in Define.RuneInfoFlags)
        {
            if (tables.Runes.GetValueOrDefault(id) is not { } rune)
            {
                faults.Add($"{id}", "the rune is missing");
                continue;
            }
            var lacking = Enumerable.Range(0, Runes.Levels).Cast<int?>().FirstOrDefault(level => !CanDescribe(rune, level!.Value, shown));
            faults.Require(lacking is null, $"{id}", $"its description needs more values than level {lacking} has");
            var effects = rune.Active.SelectMany(level => level ?? []);
            faults.Require(!effects.Any(effect => effect is { EffectType: RuneEffectType.Reduction, EffectValue: > 1 }), $"{id}",
                "takes back more damage than there was");
            faults.Require(Damage(rune) < 2, $"{id}", $"it makes damage {Damage(rune):0.##} times as high");
            faults.Require(Health(rune) < 2, $"{id}", $"it makes health last {Health(rune):0.##} times as long");
        }

        void Read(string name)
        {
            var table = new Faults($"runes/{name}.csv", all);
            tables.Complain = message => table.Add("cell", message);
            try
            {
                tables.Read(name, File.ReadAllText(Path.Combine(folder, "runes", $"{name}.csv")));
            }
            // A row that breaks off ends its table; the rules below then name the runes that lack something.
            catch (Exception fault) when (fault is IOException or FormatException or IndexOutOfRangeException or KeyNotFoundException)
            {
                table.Add("table", fault.Message);
            }
        }
    }

    // --- No rune alone doubles a creature, not even at its last level. What lasts only for a while counts as if it lasted.

    static float Damage(RuneData rune)
    {
        var blows = Active(rune, RuneActivationTriggerType.OnAttack, RuneEffectType.Attack);
        return Raise(rune, RuneBuffType.Damage) * (1 + blows.Where(effect => effect.TargetTileType == RuneTargetTileType.CurrentTile).Sum(Average));
    }

    /// <summary>A blow that is taken back in part hurts as little as one that meets more health.</summary>
    static float Health(RuneData rune) => Raise(rune, RuneBuffType.Hp)
        / (1 - Active(rune, RuneActivationTriggerType.OnHit, RuneEffectType.Reduction).Sum(effect => Chance(effect) * Math.Min(1, effect.EffectValue ?? 0)));

    static float Raise(RuneData rune, RuneBuffType what) => 1
        + (rune.Passive[^1] ?? []).Where(passive => passive.PassiveType == what && passive.ValueType == RuneValueType.Percentage).Sum(passive => passive.Value)
        + (rune.Buff[^1] ?? []).Where(buff => buff.BuffType == what && buff.ValueType == RuneValueType.Percentage).Sum(buff => buff.Value ?? 0);

    static IEnumerable<RuneActiveData> Active(RuneData rune, RuneActivationTriggerType trigger, RuneEffectType type) =>
        (rune.Active[^1] ?? []).Where(effect => effect.TriggerType.HasFlag(trigger) && effect.EffectType == type);

    static float Average(RuneActiveData effect) => Chance(effect) * (effect.EffectValue ?? 0);

    static float Chance(RuneActiveData effect) =>
        (effect.ActivationRate ?? 1) / (effect.ActivationConditionType == RuneActivationConditionType.AttackCount
            ? Math.Max(1, effect.ActivationConditionData ?? 1)
            : 1);

    /// <summary>Whether the tables hold every number that the description prints at a level.</summary>
    static bool CanDescribe(RuneData rune, int level, RuneInfoFlag shown)
    {
        return Has(RuneInfoFlag.ActRate1, rune.Active[level], 1) && Has(RuneInfoFlag.ActRate2, rune.Active[level], 2)
            && Has(RuneInfoFlag.EffectValue1, rune.Active[level], 1) && Has(RuneInfoFlag.EffectValue2, rune.Active[level], 2)
            && Has(RuneInfoFlag.PassiveValue1, rune.Passive[level], 1) && Has(RuneInfoFlag.PassiveValue2, rune.Passive[level], 2)
            && Has(RuneInfoFlag.BuffValue1, rune.Buff[level], 1) && Has(RuneInfoFlag.BuffValue2, rune.Buff[level], 2);

        bool Has<T>(RuneInfoFlag flag, List<T>? effects, int count) => !shown.HasFlag(flag) || effects?.Count >= count;
    }
}
