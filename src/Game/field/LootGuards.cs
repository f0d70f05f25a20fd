namespace Game;

/// <summary>How the guards of an egg look on screens, and what their looks promise.</summary>
public static class LootGuards
{
    /// <summary>Percent that each guard with the point's look adds to the chance of a special egg.</summary>
    const float RatePerMutant = 16.6f;

    /// <summary>Poor, fair and good chances.</summary>
    static readonly string[] _rewardRateColors = ["FF4040", "FFAF40", "18D200"];

    /// <summary>Brown, in the stripes of war.</summary>
    public static Skin Plain { get; } = new() { BodyColorNum = 9, BellyColorNum = 40, PatternNum = 4, PatternColorNum = 3 };

    /// <summary>The chance of a special egg, in a colour that says how good it is.</summary>
    public static string WriteRate(int mutants) =>
        $"<color=#{_rewardRateColors[(mutants - 1) / 2]}>{(int)MathF.Round(mutants * RatePerMutant)}%</color>";
}
