namespace Server;

/// <summary>How fast the player's creatures bring down what they fight, where the game works it out.</summary>
public static class Fights
{
    /// <summary>Twice as many as in a long raid at double speed.</summary>
    const int BitesPerSecond = 2;

    /// <summary>Whoever is away has not been there, nor has anybody small.</summary>
    public static bool CanFight(User player, UnitInfo unit) => unit.IsGrowthCompleted && !player.IsAway(unit.Id);

    public static double DamagePerSecond(IEnumerable<UnitInfo> fighters) => BitesPerSecond * fighters.Sum(unit => (double)unit.Status.Damage);
}
