namespace Game;

/// <summary>In the ice time stands still: nobody heals there, and nobody gets ready for a nest.</summary>
public static class Ice
{
    public static void Freeze(UnitInfo unit, DateTimeOffset now) => unit.Status.HealTime = now;

    public static void Thaw(UnitInfo unit, DateTimeOffset now)
    {
        // Whoever lay down before the hour was noted rests once in full.
        var rest = Math.Min((unit.CanActionTime - unit.Status.HealTime).TotalSeconds, unit.GetNeedCoolDown());
        if (rest > 0) unit.CanActionTime = now.AddSeconds(rest);
        unit.Status.HealTime = now;
    }
}
