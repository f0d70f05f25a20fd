using System.Globalization;

namespace Stages;

/// <summary>How strong the enemies must be, so that each stage asks the same little more than the one before. Some places are easier to defend than others.</summary>
static class Balance
{
    const double FirstLevel = 12, LastLevel = 260, Precision = 1.01;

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

    /// <summary>Finds the strengths of these stages and prints the tables with them.</summary>
    internal static void Run(int from, int to)
    {
        Explorer.Open();
        for (var stage = from - 1; stage < to; stage++) Console.Error.WriteLine($"stage {stage + 1,2}  {Fit(stage):0.00}");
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
        Set(stage, low);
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
