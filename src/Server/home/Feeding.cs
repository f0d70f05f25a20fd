namespace Server;

/// <summary>
/// Growth, food and healing. The client feeds and heals on screen and reports the outcome; the same account is kept here
/// by our own clock. One food feeds one second of growth.
/// </summary>
public static class Feeding
{
    /// <summary>Seconds that a report may come early, since clocks differ, and the food for them.</summary>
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
        GrowAll(call, Young(call));
        Heal(call);
    }

    /// <summary>Whoever has eaten least since the last time comes first.</summary>
    static List<UnitInfo> Young(Call call) => [.. call.Player.UnitDatas.Where(unit => IsOpen(call, unit)).OrderBy(unit => Owed(call, unit))];

    /// <summary>They eat by turns, so where there was too little, nobody has had more than the others.</summary>
    static void GrowAll(Call call, List<UnitInfo> young)
    {
        foreach (var (i, unit) in young.Index()) Grow(call, unit, call.Player.Food / (young.Count - i));
    }

    /// <summary>
    /// Where there was too little food, the young have grown by what there was. Nothing that comes or is given now is for the time before.
    /// </summary>
    /// <param name="food">What there was until now.</param>
    public static void EndHunger(Call call, long food)
    {
        var young = Young(call);
        if (young.Sum(unit => (long)Owed(call, unit)) <= food) return;
        var come = call.Player.Food - food;
        call.Player.Food = food;
        GrowAll(call, young);
        call.Player.Food += come;
        TellCharged(call, (int)food);
    }

    /// <summary>The game takes it off what it has counted as eaten.</summary>
    public static void TellCharged(Call call, int food) =>
        call.Send("ConsumedFood", food + (call.Extras.GetValueOrDefault("ConsumedFood") as int? ?? 0));

    /// <summary>Up to now, by the boost that there was.</summary>
    public static void Heal(Call call)
    {
        foreach (var unit in call.Player.UnitDatas.Where(unit => unit.Status.IsHurt() && !call.Player.IsAway(unit.Id)))
            (unit.Status.Hurt, unit.Status.HealTime) = (GetHurt(call.Player, unit, call.Now), call.Now);
    }

    /// <summary>By the clock, and as far as there was food for it.</summary>
    static void Grow(Call call, UnitInfo unit, long share)
    {
        var growth = unit.Growth!;
        Pay(call, unit, Note(call, unit).Total + (int)Math.Min(share, Owed(call, unit)));
        growth.Consumption = Note(call, unit).Total;
        growth.LastFeeding = 0;
        growth.FeedingTime = call.Now;
        if (growth.Completed || Rest(unit) == 0) Complete(call, unit);
    }

    /// <summary>What a creature that ate up to this point has not paid yet.</summary>
    static int Owed(Call call, UnitInfo unit, int eaten) => Math.Max(0, eaten - Note(call, unit).Total);

    /// <summary>What it has not paid yet of all until now.</summary>
    static int Owed(Call call, UnitInfo unit) => Owed(call, unit, unit.Growth!.Consumption + GrownSince(call, unit));

    /// <summary>Charges it, as far as there is food. Answers how much it was, since that is what the game has counted.</summary>
    static int Pay(Call call, UnitInfo unit, int eaten)
    {
        var owed = Owed(call, unit, eaten);
        Note(call, unit).Paid += Purse.Eat(call.Player, owed);
        return owed;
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

    /// <summary>
    /// The client says that a creature has grown up or healed. If there was not the time or the food for it, it is as small as
    /// they allow, and the next reply says so. Answers the food that the client has counted for it.
    /// </summary>
    public static int Report(Call call, UnitInfo unit)
    {
        TryHeal(call.Player, unit, call.Now);
        if (!IsOpen(call, unit)) return 0;

        var (growth, owed) = (unit.Growth!, Owed(call, unit, unit.GetNeedGrowthTime()));
        // After a boost the last meal counts twice on screen.
        var spare = Tolerance + Growth.Meal * growth.BoostCount;
        if (growth.Completed || Rest(unit) - GrownSince(call, unit) <= spare && owed - call.Player.Food <= spare)
        {
            Pay(call, unit, unit.GetNeedGrowthTime());
            Complete(call, unit);
        }
        else
        {
            Grow(call, unit, call.Player.Food);
            call.Notes.Returned.Add(unit.Id);
        }
        return owed;
    }

    /// <summary>What it was fed on screen, by whole meals.</summary>
    static int Fed(Call call, UnitInfo unit)
    {
        var meals = (SecondsSince(call, unit.Growth!.FeedingTime) + (long)Growth.Meal - 1) / Growth.Meal * Growth.Meal;
        return unit.Growth.Consumption + (int)Math.Min(Rest(unit), meals);
    }

    /// <summary>A young creature that leaves pays what it was fed.</summary>
    public static int PayOnLeaving(Call call, UnitInfo unit) => IsOpen(call, unit) ? Pay(call, unit, Fed(call, unit)) : 0;

    /// <summary>The food that the young may have eaten on screen and will pay when they are grown. The next meal may lie before them.</summary>
    public static int Reserved(Call call) => call.Player.UnitDatas.Where(unit => IsOpen(call, unit))
        .Sum(unit => Owed(call, unit, Math.Min(unit.GetNeedGrowthTime(), Fed(call, unit) + Growth.Meal)));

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
