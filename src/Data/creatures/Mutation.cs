namespace Game;

/// <summary>What an embryo has beyond its parents.</summary>
public class Mutation
{
    const float AppearanceRate = 0.1f;

    /// <summary>Leaves it to chance, with a rate in percent.</summary>
    public Mutation(int rate, Random? luck = null)
    {
        luck ??= Random.Shared;
        if (luck.Next(100) >= rate) return;

        StatType = luck.Next(3);
        StatValue = luck.Next(1, 4);
        if (luck.NextSingle() < AppearanceRate) AppearanceType = luck.Next(3);
    }

    /// <summary>A <see cref="Define.StatType"/>, or -1 without a mutation.</summary>
    public int StatType { get; set; } = -1;
    public int StatValue { get; set; }

    /// <summary>0 for a colour, 1 for a pattern, 2 for a skin part, -1 when the look is inherited.</summary>
    public int AppearanceType { get; set; } = -1;
}
