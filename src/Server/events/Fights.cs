namespace Server;

/// <summary>
/// The game works out the raids on mutant bosses and the fights of the wasteland. What it says of them is believed as far as the
/// player's creatures can have bitten so often in the time that there was.
/// </summary>
public static class Fights
{
    /// <summary>Nobody bites faster, not even in a raid at double speed.</summary>
    const int BitesPerSecond = 2;

    /// <summary>Five groups of ten cross the wasteland at once. In raids there are fewer.</summary>
    const int MostFighters = 50;

    /// <summary>From now on there is time for the next fight.</summary>
    public static void Begin(Call call) => call.Notes.FoughtUntil = call.Now;

    /// <summary>The part of the damage that can be true. It uses up the time that it must have taken.</summary>
    public static int Believe(Call call, IEnumerable<UnitInfo> fighters, int damage)
    {
        var perSecond = BitesPerSecond * fighters.Select(unit => (double)unit.Status.Damage).OrderDescending().Take(MostFighters).Sum();
        // The clock may have been put back meanwhile.
        var most = perSecond * (call.Now - call.Notes.FoughtUntil).Duration().TotalSeconds;
        damage = (int)Math.Min(Math.Max(0, damage), most);
        if (damage > 0) call.Notes.FoughtUntil += TimeSpan.FromSeconds(damage / perSecond);
        return damage;
    }
}
