namespace Server;

/// <summary>Structures that do something about strangers within their range.</summary>
public static class Lookouts
{
    /// <summary>A group has come to another tile.</summary>
    public static void Notice(Field field, Thing group)
    {
        foreach (var lookout in field.Lookouts)
            if (lookout.Side != group.Side && lookout.Place.DistanceTo(group.Place) <= GetRange(lookout)) Wake(field, lookout);
    }

    public static void Watch(Field field, Thing lookout)
    {
        if (field.Lookouts.Contains(lookout) && Strangers(field, lookout).Any()) Wake(field, lookout);
    }

    static void Wake(Field field, Thing lookout)
    {
        var alarm = lookout.Kind is CatapultComponentData ? Catapults.Shot : AlarmTowers.Call;
        if (Field.IsSet(lookout, alarm)) return;
        var ready = lookout.Notes.Acted + GetInterval(lookout);
        field.Set(lookout, alarm, ready > field.Now ? ready : field.Now);
    }

    public static int GetRange(Thing structure) => DataRepository.Instance.TribeData.StructureRangeTable[structure.StructureType];

    public static TimeSpan GetInterval(Thing structure) =>
        DataRepository.Instance.TribeData.StructureIntervalTable[structure.StructureType][structure.Structure!.StructureLevel];

    /// <summary>
    /// Groups of others within range, the nearest first. Guards stay inside, and beasts harm nobody. Neither do neighbours while
    /// all who live here are away.
    /// </summary>
    public static IEnumerable<Thing> Strangers(Field field, Thing lookout) => field.Things
        .Where(thing => thing.Kind is UnitGroupComponentData && thing.Side != lookout.Side && !field[thing.Place].IsSafeZone())
        .Where(group => group.Place.DistanceTo(lookout.Place) <= GetRange(lookout))
        .Where(group => !PlayedLife.MustSpare(field, group, lookout.Side) && !PlayedLife.MustSpare(field, lookout, group))
        .OrderBy(group => group.Place.DistanceTo(lookout.Place)).ThenBy(group => group.Id);
}

/// <summary>They call the tribe.</summary>
public static class AlarmTowers
{
    public static readonly Alarm Call = new("call", (field, tower) =>
    {
        if (Lookouts.Strangers(field, tower).FirstOrDefault() is not { } stranger) return;
        tower.Notes.Acted = field.Now;
        if (tower.Tribe != "") field.Say(new PingMessage { Position = stranger.Place, PingType = PingType.Notice }, tower.Tribe);
        field.Set(tower, Call!, Lookouts.GetInterval(tower));
    });
}

/// <summary>Catapults fire what they have, and distributors fill them up again.</summary>
public static class Catapults
{
    public static readonly Alarm Shot = new("shot", Fire), Supply = new("supply", Distribute);

    static readonly TimeSpan _flight = TimeSpan.FromSeconds(1.2);

    static TribeProperty Rules => DataRepository.Instance.TribeData;

    static Dictionary<TribeAmmoType, int> AmmoOf(Thing structure) => structure.Kind switch
    {
        CatapultComponentData catapult => catapult.Ammo!,
        AmmoDistributorComponentData distributor => distributor.Ammo!,
        _ => [],
    };

    /// <summary>Back into the store.</summary>
    public static void Unload(Field field, Thing structure)
    {
        foreach (var (type, count) in AmmoOf(structure)) Stock.Add(field, structure.Tribe, (TribeItemType)type, count);
    }

    static void Fire(Field field, Thing catapult)
    {
        var ammo = AmmoOf(catapult);
        var loaded = ammo.Where(kind => kind.Value > 0).Select(kind => kind.Key).Order().ToList();
        if (loaded.Count == 0 || Lookouts.Strangers(field, catapult).FirstOrDefault() is not { } target) return;
        catapult.Notes.Acted = field.Now;
        ammo[loaded[0]]--;
        field.Say(new CatapultFireMessage { EntityId = catapult.Id, TargetPosition = target.Place, AmmoType = loaded[0] });
        ShowAmmo(field, catapult);
        field.After(_flight, () =>
        {
            if (field.Find(target.Id) is not null && field.Find(catapult.Id) is not null)
                Blows.Shoot(field, catapult, target, Rules.AmmoDamageTable[loaded[0]]);
        });
        field.Set(catapult, Shot, Lookouts.GetInterval(catapult));
        CallSupply(field, catapult.Tribe);
    }

    static void ShowAmmo(Field field, Thing structure)
    {
        field.Say(new AmmoUpdateMessage { TargetEntityId = structure.Id, Ammo = AmmoOf(structure) });
        field.Changes.Keep(structure);
    }

    static void CallSupply(Field field, string tribe)
    {
        foreach (var distributor in field.Things.Where(thing => thing.Kind is AmmoDistributorComponentData && thing.Tribe == tribe).ToList())
            if (!Field.IsSet(distributor, Supply) && AmmoOf(distributor).Values.Any(count => count > 0))
                field.Set(distributor, Supply, Lookouts.GetInterval(distributor));
    }

    static void Distribute(Field field, Thing distributor)
    {
        var stock = AmmoOf(distributor);
        var wasUsed = false;
        foreach (var catapult in field.Things.Where(thing => thing.Kind is CatapultComponentData && thing.Tribe == distributor.Tribe
            && thing.Place.DistanceTo(distributor.Place) <= Lookouts.GetRange(distributor)).ToList())
            wasUsed |= Load(field, catapult, stock, stock) > 0;
        if (wasUsed) ShowAmmo(field, distributor);
    }

    /// <summary>As much of what is wanted as there is, and as there is room for. Says how much that was.</summary>
    public static int Load(Field field, Thing structure, IReadOnlyDictionary<TribeAmmoType, int> wanted, IDictionary<TribeAmmoType, int> stock)
    {
        var (ammo, sum) = (AmmoOf(structure), 0);
        foreach (var (type, count) in wanted.ToList())
        {
            var loaded = ammo.GetValueOrDefault(type);
            var room = structure.Kind is CatapultComponentData ? Rules.CatapultMaxAmmo.GetValueOrDefault(type) - loaded : TribeRules.MostAmmo;
            var taken = Math.Min(count, Math.Min(stock.TryGetValue(type, out var there) ? there : 0, room));
            if (taken <= 0) continue;
            ammo[type] = loaded + taken;
            stock[type] = there - taken;
            sum += taken;
        }
        if (sum == 0) return 0;
        ShowAmmo(field, structure);
        Lookouts.Watch(field, structure);
        if (structure.Kind is AmmoDistributorComponentData) CallSupply(field, structure.Tribe);
        return sum;
    }
}
