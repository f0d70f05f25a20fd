namespace Zorvik.Tribe.Battle.Shared.Utils;

/// <summary>How fast groups walk.</summary>
public static class TribeUnitGroupUtil
{
    public const float MAX_TIME = 10, MAX_REDUCTIONRATE = 0.5f;

    const float MostSpeed = 149, ShortestLeg = 0.5f;

    /// <summary>Seconds from one tile to the next.</summary>
    public static float CalculateMoveTime(float speed) => ((speed - 1) / -MostSpeed * MAX_REDUCTIONRATE + 1) * MAX_TIME;

    /// <summary>What a leg really takes, however fast a creature has become.</summary>
    public static float GetLegTime(float speed) => Math.Max(ShortestLeg, CalculateMoveTime(speed));
}
