using System.Globalization;

namespace Stages;

/// <summary>
/// How strong the enemies must be, so that each stage asks the same little more than the one before. Some places are easier to
/// defend than others.
/// </summary>
static class Balance
{
    const double FirstLevel = 12, LastLevel = 260, Precision = 1.01;
    const int Looks = 3;

    static PostApocalypseData Sheet => DataRepository.Event.PostApocalypseData;

    /// <summary>The event's tables, and what they would hold for creatures of level 1.</summary>
    static (string Name, List<int> Values, double Strength)[] Tables =>
    [
        (nameof(Sheet.BossHpModifier), Sheet.BossHpModifier, 427), (nameof(Sheet.BossDamageModifier), Sheet.BossDamageModifier, 4.6),
        (nameof(Sheet.EnemyHpModifier), Sheet.EnemyHpModifier, 28), (nameof(Sheet.EnemyDamageModifier), Sheet.EnemyDamageModifier, 2),
        (nameof(Sheet.WallHpModifier), Sheet.WallHpModifier, 68), (nameof(Sheet.CatapultHpModifier), Sheet.CatapultHpModifier, 46),
        (nameof(Sheet.CatapultDamageModifier), Sheet.CatapultDamageModifier, 2.3),
    ];

    /// <param name="stage">From 1.</param>
    internal static double LevelFor(int stage) => FirstLevel * Math.Pow(LastLevel / FirstLevel, (stage - 1d) / (PostApocalypseDefine.MaxStage - 1));

    /// <summary>Prints the tables anew. Each map is tried in three looks, which takes a quarter of an hour.</summary>
    internal static void Run()
    {
        Explorer.Open();
        var maps = PostApocalypseMapEditor.GetMapList();
        var factors = maps.Select((map, i) =>
        {
            var factor = Enumerable.Range(1, Looks).Average(look => Fit(i + look * maps.Count));
            Console.Error.WriteLine($"{map.Name}: {factor:0.00}");
            return factor;
        }).ToList();
        for (var stage = 0; stage < PostApocalypseDefine.MaxStage; stage++) Set(stage, factors[stage % maps.Count]);
        foreach (var (name, values, _) in Tables) Console.WriteLine($"\"{name}\": [{string.Join(", ", values)}],");
    }

    /// <summary>The most that the level meant for the stage can bear, in parts of the usual.</summary>
    static double Fit(int stage)
    {
        var (low, high) = (0.95, 1.15);
        while (!Holds(low)) (low, high) = (low * 0.85, low);
        while (Holds(high)) (low, high) = (high, high * 1.2);
        while (high / low > Precision)
            if (Math.Sqrt(low * high) is var middle && Holds(middle)) low = middle;
            else high = middle;
        return low;

        bool Holds(double factor)
        {
            Set(stage, factor);
            return Explorer.IsCleared(stage, (int)Math.Round(LevelFor(stage + 1)));
        }
    }

    static void Set(int stage, double factor)
    {
        foreach (var (_, values, strength) in Tables) values[stage] = Round(strength * factor * LevelFor(stage + 1));
    }

    /// <summary>To three figures.</summary>
    static int Round(double value) => (int)double.Parse(value.ToString("G3", CultureInfo.InvariantCulture), CultureInfo.InvariantCulture);
}
