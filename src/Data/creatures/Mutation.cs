namespace Game;

/// <summary>What an embryo has beyond its parents.</summary>
public class Mutation
{
    const float AppearanceRate = 0.1f;

    /// <summary>Leaves it to chance, with a rate in percent.</summary>
    public Mutation(int rate)
    {
        var random = Random.Shared;
        if (random.Next(100) >= rate) return;

        StatType = random.Next(3);
        StatValue = random.Next(1, 4);
        if (random.NextSingle() < AppearanceRate) AppearanceType = random.Next(3);
    }

    /// <summary>A <see cref="Define.StatType"/>, or -1 without a mutation.</summary>
    public int StatType { get; set; } = -1;
    public int StatValue { get; set; }

    /// <summary>0 for a colour, 1 for a pattern, 2 for a skin part, -1 when the look is inherited.</summary>
    public int AppearanceType { get; set; } = -1;
}
