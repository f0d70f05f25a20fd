namespace Server;

/// <summary>
/// Brings map and records into line when the map opens. Nobody told it what happened at home while it was closed, and after
/// some damage one of the two may be older than the other.
/// </summary>
public sealed class Alignment(TribeMap map, Desk desk)
{
    public void Make()
    {
        var guests = desk.Everybody().Where(player => player.IsOnTheMap).Select(player => player.Id);
        foreach (var guest in guests.Union(map.Fields.SelectMany(field => field.Things).Select(thing => thing.Owner).Where(PlayedLife.IsPlayer)).ToList())
            if (desk.Find(guest)?.Player is { } owner) CountHerd(owner);
        foreach (var field in map.Fields)
        {
            Origins.Wake(field);
            foreach (var owner in field.Things.Select(thing => thing.Owner).Where(PlayedLife.IsPerson).Distinct().ToList()) FindSide(field, owner);
            foreach (var tribe in field.Things.Select(thing => thing.Tribe).Concat(field.Tiles.Select(tile => tile.OccupyingTribeID!)).Distinct()
                .Where(id => id != "" && map.People.FindClan(id) is null).ToList())
                TribeMap.Leave(field, tribe);
            MatchGuards(field);
            MatchGatherers(field);
        }
        foreach (var tribe in desk.All<Tribe>()) tribe.WarehouseField = map.FindWarehouse(tribe.Data.Id)?.Field.Index ?? 0;
    }

    // --- Whose they are

    /// <summary>The creatures of a player who is gone for good go too.</summary>
    void FindSide(Field field, string owner)
    {
        if (map.People.Find(owner) is not { } person)
        {
            TribeMap.Leave(field, new Person(owner, "", "", 0, ""));
            return;
        }
        if (field.Things.Any(thing => thing.Owner == owner && thing.Tribe != person.Tribe && (thing.IsGroup || thing.Kind is PlayerBaseComponentData)))
            TribeMap.ChangeTribe(field, person);
        TribeMap.Equip(field, person);
    }

    /// <summary>Each creature is in one place, and the owner knows in which.</summary>
    void CountHerd(User owner)
    {
        var away = owner.UserField.UnitGroupIds;
        IEnumerable<Thing> Own(Field field) => field.Things.Where(thing => thing.Owner == owner.Id);
        var things = map.Fields.SelectMany(Own, (field, thing) => (Field: field, Thing: thing)).ToList();
        foreach (var (field, guard) in things.Where(thing => thing.Thing.IsDefender))
            if (guard.Notes.Creature is { Id: var id } && (owner.GetUnit(id) ?? owner.GetDeadUnit(id) ?? owner.GetIceUnit_UnitId(id)) is not null)
                Groups.Leave(field, guard);
        foreach (var (field, group) in things)
        {
            if (group.Kind is not UnitGroupComponentData { UnitIds: { } ids } || ids.All(away.Contains)) continue;
            if (ids.TrueForAll(id => Expeditions.IsIdle(owner, id))) away.AddRange(ids);
            else Groups.Leave(field, group);
        }
        away.RemoveAll(id => !things.Exists(thing => thing.Field.Find(thing.Thing.Id) is { Kind: UnitGroupComponentData group }
            && group.UnitIds!.Contains(id)));
        owner.UserField.SupportBaseCount = things.Count(thing => thing.Thing.IsDefender && thing.Field.Find(thing.Thing.Id) is not null
            && thing.Field.BuildingAt(thing.Thing.Place) is { } home && home.Owner != owner.Id);
        owner.UserField.BaseLocation = map.FindBase(owner.Id) is var (where, _) ? new() { FieldIndex = where.Index, Server = BattleAddress.ServerName } : null;
    }

    // --- What belongs together

    /// <summary>Guards stand in the base that counts on them. Where there is none they go home.</summary>
    static void MatchGuards(Field field)
    {
        var homes = field.Bases.Values.ToList();
        foreach (var home in homes)
            if (((PlayerBaseComponentData)home.Kind).DefenceUnitEntityIds!.RemoveAll(id => field.Find(id) is not { IsDefender: true }) > 0)
                field.Changes.Keep(home);
        foreach (var guard in field.Things.Where(thing => thing.IsDefender).ToList())
            if (homes.Find(home => ((PlayerBaseComponentData)home.Kind).DefenceUnitEntityIds!.Contains(guard.Id)) is not { } home)
                PlayerBases.SendHome(field, guard);
            else if (home.Place != guard.Place) field.Move(guard, home.Place);
    }

    /// <summary>A node knows those who gather there, and nobody else.</summary>
    static void MatchGatherers(Field field)
    {
        foreach (var node in field.Things.Where(thing => thing.Kind is GatheringNodeComponentData).ToList())
            if (((GatheringNodeComponentData)node.Kind).ActiveGatherings!.RemoveAll(gathering => field.Find(gathering.EntityId)?.Notes.WorkOn != node.Id) > 0)
                field.Changes.Keep(node);
        foreach (var group in field.Things.Where(thing => thing.Notes.Work == nameof(Gathering)).ToList())
            if (field.Find(group.Notes.WorkOn)?.Kind is not GatheringNodeComponentData node
                || !node.ActiveGatherings!.Exists(gathering => gathering.EntityId == group.Id))
            {
                Works.Stop(field, group);
                Works.Choose(field, group);
            }
    }
}
