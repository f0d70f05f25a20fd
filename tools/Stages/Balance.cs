using System.Globalization;

namespace Stages;

/// <summary>
/// How strong the enemies must be. Each stage is to ask the same little more than the one before; some places are easier to
/// defend than others, so each map is tried first.
/// </summary>
static class Balance
{
    const double FirstLevel = 12, LastLevel = 260;

    /// <summary>Stages on which a map is tried, in the middle of the way.</summary>
    const int Trial = 20;

    static PostApocalypseData Sheet => DataRepository.Event.PostApocalypseData;

    /// <summary>For creatures of level 1.</summary>
    static readonly Dictionary<string, (List<int> Values, double Strength)> _strengths = [];

    /// <param name="stage">From 1.</param>
    internal static double LevelFor(int stage) => FirstLevel * Math.Pow(LastLevel / FirstLevel, (stage - 1d) / (PostApocalypseDefine.MaxStage - 1));

    /// <summary>Prints the event's tables anew.</summary>
    internal static void Run()
    {
        Explorer.Open();
        foreach (var (name, values, strength) in new[]
        {
            (nameof(Sheet.BossHpModifier), Sheet.BossHpModifier, 427d), (nameof(Sheet.BossDamageModifier), Sheet.BossDamageModifier, 4.6),
            (nameof(Sheet.EnemyHpModifier), Sheet.EnemyHpModifier, 28), (nameof(Sheet.EnemyDamageModifier), Sheet.EnemyDamageModifier, 2),
            (nameof(Sheet.WallHpModifier), Sheet.WallHpModifier, 68), (nameof(Sheet.CatapultHpModifier), Sheet.CatapultHpModifier, 46),
            (nameof(Sheet.CatapultDamageModifier), Sheet.CatapultDamageModifier, 2.3),
        })
            _strengths[name] = (values, strength);
        var maps = PostApocalypseMapEditor.GetMapList();
        var factors = maps.Select((map, i) =>
        {
            var factor = FactorOf(Trial + i);
            Console.Error.WriteLine($"{map.Name}: {factor:0.00}");
            return factor;
        }).ToList();
        for (var stage = 0; stage < PostApocalypseDefine.MaxStage; stage++) Set(stage, factors[stage % maps.Count]);
        foreach (var (name, (values, _)) in _strengths) Console.WriteLine($"\"{name}\": [{string.Join(", ", values)}],");
    }

    /// <summary>How much stronger than usual they may be there.</summary>
    static double FactorOf(int stage)
    {
        var (low, high) = (0.7, 1.4);
        while (!Holds(low)) low *= 0.7;
        while (Holds(high)) high *= 1.4;
        while (high / low > 1.02)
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
        foreach (var (values, strength) in _strengths.Values) values[stage] = Round(strength * factor * LevelFor(stage + 1));
    }

    /// <summary>To three figures.</summary>
    static int Round(double value) => (int)double.Parse(value.ToString("G3", CultureInfo.InvariantCulture), CultureInfo.InvariantCulture);
}
