namespace Game;

/// <summary>Rules of the rune tables.</summary>
static class RuneCheck
{
    const int Levels = 31;

    public static void Run(string folder, List<DataFault> all)
    {
        var tables = new RuneTables();
        foreach (var name in RuneTables.Names) Read(name);

        var faults = new Faults("runes/base.csv", all);
        foreach (var (id, shown) in Define.RuneInfoFlags)
        {
            if (tables.Runes.GetValueOrDefault(id) is not { } rune)
            {
                faults.Add($"{id}", "the rune is missing");
                continue;
            }
            var lacking = Enumerable.Range(0, Levels).Cast<int?>().FirstOrDefault(level => !CanDescribe(rune, level!.Value, shown));
            faults.Require(lacking is null, $"{id}", $"its description needs more values than level {lacking} has");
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

    /// <summary>Whether the tables hold every number that the description prints at a level.</summary>
    static bool CanDescribe(RuneData rune, int level, RuneInfoFlag shown)
    {
        return Has(RuneInfoFlag.EffectValue1, rune.Active[level], 1) && Has(RuneInfoFlag.EffectValue2, rune.Active[level], 2)
            && Has(RuneInfoFlag.PassiveValue1, rune.Passive[level], 1) && Has(RuneInfoFlag.PassiveValue2, rune.Passive[level], 2)
            && Has(RuneInfoFlag.BuffValue1, rune.Buff[level], 1) && Has(RuneInfoFlag.BuffValue2, rune.Buff[level], 2);

        bool Has<T>(RuneInfoFlag flag, List<T>? effects, int count) => !shown.HasFlag(flag) || effects?.Count >= count;
    }
}
