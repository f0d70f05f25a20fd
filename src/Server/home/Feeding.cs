namespace Server;

/// <summary>
/// Growth, food and healing. The client feeds and heals on screen and reports the outcome; the same account is kept here
/// by our own clock. One food feeds one second of growth.
/// </summary>
public static class Feeding
{
    /// <summary>Seconds that a report may come early, since clocks differ.</summary>
    const int Tolerance = 15;

    static GrowthNote Note(Call call, UnitInfo unit) =>
        call.Notes.Growth.TryGetValue(unit.Id, out var note) ? note : call.Notes.Growth[unit.Id] = new GrowthNote();

    /// <summary>It grows, or it has grown by a gift and the client has not reported it yet.</summary>
    static bool IsOpen(Call call, UnitInfo unit) => call.Notes.Growth.ContainsKey(unit.Id);

    static int SecondsSince(Call call, DateTimeOffset time) => SecondsBetween(time, call.Now);

    static int SecondsBetween(DateTimeOffset time, DateTimeOffset now) => (int)Math.Clamp((now - time).TotalSeconds, 0, int.MaxValue);

    static int Rest(UnitInfo unit) => Math.Max(0, unit.GetNeedGrowthTime() - unit.Growth!.Consumption);

    /// <summary>Seconds it has grown on screen since it was last written down, if there was food all the time.</summary>
    static int GrownSince(Call call, UnitInfo unit) => Math.Min(Rest(unit), SecondsSince(call, unit.Growth!.FeedingTime));

    /// <summary>A new creature starts to grow, with a start given by VIP and by the tower of the field.</summary>
    public static void Begin(Call call, UnitInfo unit, int gift)
    {
        var (vip, tower) = (Breeding.Vip(call.Player).GrowthBoost, FieldTowers.HelpOf(TribeStructureType.GrowthBuffTower, call.Player));
        if (vip > 0) unit.FeverEffect |= FeverEffectType.Growth_VIP;
        if (tower > 0) unit.FeverEffect |= FeverEffectType.Growth_Tower;
        var start = Math.Max(gift, (int)((1 - (1 - vip) * (1 - tower)) * unit.GetNeedGrowthTime()));
        unit.Growth = new Growth { FeedingTime = call.Now, Consumption = start };
        Note(call, unit).Boosted = start;
    }

    /// <summary>Writes down what everybody ate and how far wounds have healed until now.</summary>
    public static void Settle(Call call)
    {
        foreach (var unit in call.Player.UnitDatas.Where(unit => IsOpen(call, unit)).OrderBy(Rest).ToList()) Grow(call, unit);
        Heal(call);
    }

    /// <summary>Up to now, by the boost that there was.</summary>
    public static void Heal(Call call)
    {
        foreach (var unit in call.Player.UnitDatas.Where(unit => unit.Status.IsHurt() && !call.Player.IsAway(unit.Id)))
            (unit.Status.Hurt, unit.Status.HealTime) = (GetHurt(call.Player, unit, call.Now), call.Now);
    }

    static void Grow(Call call, UnitInfo unit)
    {
        var growth = unit.Growth!;
        growth.Consumption += (int)Math.Min(GrownSince(call, unit), call.Player.Food);
        growth.LastFeeding = 0;
        growth.FeedingTime = call.Now;
        Pay(call, unit, growth.Consumption);
        if (Rest(unit) == 0) Complete(call, unit);
    }

    /// <summary>Charges what a creature ate up to this point and has not paid yet.</summary>
    static int Pay(Call call, UnitInfo unit, int eaten)
    {
        var note = Note(call, unit);
        var paid = Purse.Eat(call.Player, Math.Max(0, eaten - note.Boosted - note.Paid));
        note.Paid += paid;
        return paid;
    }

    static void Complete(Call call, UnitInfo unit)
    {
        unit.Growth!.Completed = true;
        call.Notes.Growth.Remove(unit.Id);
    }

    /// <summary>Twice as fast as long as the boost lasted, however long that is ago.</summary>
    static int GetHurt(User player, UnitInfo unit, DateTimeOffset now)
    {
        var (since, end) = (unit.Status.HealTime, player.Fever.UntilRecovery);
        return (int)Math.Max(0, unit.Status.Hurt - (long)SecondsBetween(since, now) - SecondsBetween(since, end < now ? end : now));
    }

    /// <summary>
    /// Whether the creature is unhurt by now. Counts also who has just healed on screen, and leaves before anybody could report
    /// it.
    /// </summary>
    public static bool TryHeal(User player, UnitInfo unit, DateTimeOffset now)
    {
        if (unit.Status.IsHurt() && !player.IsAway(unit.Id) && GetHurt(player, unit, now) <= Tolerance) unit.Status.Hurt = 0;
        return !unit.Status.IsHurt();
    }

    /// <summary>The client says that a creature has grown up or healed. Answers what it still had to pay.</summary>
    public static int Report(Call call, UnitInfo unit)
    {
        TryHeal(call.Player, unit, call.Now);
        if (!IsOpen(call, unit)) return 0;

        var paid = Pay(call, unit, unit.GetNeedGrowthTime());
        Complete(call, unit);
        return paid;
    }

    /// <summary>A young creature that leaves pays what it was fed on screen, by whole meals.</summary>
    public static int PayOnLeaving(Call call, UnitInfo unit)
    {
        if (!IsOpen(call, unit)) return 0;
        var meals = (SecondsSince(call, unit.Growth!.FeedingTime) + (long)Growth.Meal - 1) / Growth.Meal * Growth.Meal;
        return Pay(call, unit, unit.Growth.Consumption + (int)Math.Min(Rest(unit), meals));
    }

    /// <summary>Half of what is left to grow is given.</summary>
    public static void Boost(Call call, UnitInfo unit)
    {
        var growth = unit.Growth!;
        growth.Consumption += GrownSince(call, unit);
        var gift = Rest(unit) / 2;
        growth.Consumption += gift;
        growth.LastFeeding = 0;
        growth.FeedingTime = call.Now;
        growth.BoostCount++;
        Note(call, unit).Boosted += gift;
    }

    /// <summary>All that is left to grow is given; what was eaten is paid.</summary>
    public static void GrowAtOnce(Call call, UnitInfo unit)
    {
        var eaten = unit.Growth!.Consumption + GrownSince(call, unit);
        Note(call, unit).Boosted += unit.GetNeedGrowthTime() - eaten;
        unit.Growth.Consumption = unit.GetNeedGrowthTime();
        unit.Growth.Completed = true;
    }
}
