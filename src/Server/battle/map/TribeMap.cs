namespace Server;

/// <summary>All fields together, with the people on them. What has changed in the records of players and tribes shows here.</summary>
public sealed class TribeMap
{
    readonly Field?[] _fields = new Field?[TribeFields.Count + 1];

    public People People { get; } = new();

    public Field this[int index]
    {
        get => _fields[index]!;
        set => _fields[index] = value;
    }

    public IEnumerable<Field> Fields => _fields.OfType<Field>();

    public (Field Field, Thing Base)? FindBase(string user)
    {
        foreach (var field in Fields)
            if (field.Bases.TryGetValue(user, out var home)) return (field, home);
        return null;
    }

    public (Field Field, Thing Warehouse)? FindWarehouse(string tribe)
    {
        foreach (var field in Fields)
            if (field.Warehouses.TryGetValue(tribe, out var warehouse)) return (field, warehouse);
        return null;
    }

    // --- What the records say

    public void Learn(Person person)
    {
        if (People.Find(person.Id)?.Version > person.Version || People.Learn(person) is not { } before || before == person) return;
        foreach (var field in Fields)
        {
            if (before.Tribe != person.Tribe) ChangeTribe(field, person);
            if ((before.Egg, before.Nest, before.Vip, before.VipUntil) != (person.Egg, person.Nest, person.Vip, person.VipUntil)) Equip(field, person);
        }
    }

    /// <summary>The base wears what was put on at home, and VIP helps groups that are out.</summary>
    public static void Equip(Field field, Person person)
    {
        if (field.Bases.TryGetValue(person.Id, out var home)) PlayerBases.Dress(field, home, person);
        foreach (var group in field.Things.Where(thing => thing.IsGroup && thing.Owner == person.Id).ToList()) Buffs.Refresh(field, group);
    }

    /// <summary>Guards for and from mates go home first: they would be enemies on one tile.</summary>
    public static void ChangeTribe(Field field, Person person)
    {
        foreach (var guard in field.Things.Where(thing => thing.IsDefender).ToList())
            if (field.BuildingAt(guard.Place) is { } home && home.Owner != guard.Owner && (home.Owner == person.Id || guard.Owner == person.Id))
                PlayerBases.SendHome(field, guard);
        var own = field.Things.Where(thing => thing.Owner == person.Id && (thing.IsGroup || thing.Kind is PlayerBaseComponentData)).ToList();
        var guests = own.FindAll(group => group.IsStanding && group.Tribe != "" && field[group.Place].OccupyingTribeID == group.Tribe);
        foreach (var thing in own)
        {
            Works.Stop(field, thing);
            Duels.Break(field, thing);
            thing.Data.TribeId = person.Tribe;
            field.Say(new IdentityUpdateMessage { TargetEntityId = thing.Id, NewTribeId = person.Tribe });
            field.Changes.Keep(thing);
            if (thing.IsGroup) Buffs.Refresh(field, thing);
        }
        // Nobody has told them to tear down what was theirs a moment ago.
        if (field.Bases.GetValueOrDefault(person.Id) is { } nest) Walking.Jump(field, guests.FindAll(guest => guest.Place != nest.Place), nest.Place);
        foreach (var place in own.Select(thing => thing.Place).Distinct()) Places.Review(field, place);
    }

    /// <summary>Neighbours of whom nothing is known yet but that a tribe has taken them in.</summary>
    public HashSet<string> Newcomers { get; } = [];

    /// <summary>Its members hear when their stock is another one.</summary>
    public void Learn(Clan clan)
    {
        if (People.FindClan(clan.Id)?.Version > clan.Version) return;
        var before = People.Learn(clan);
        if (before?.Neighbours != clan.Neighbours) Follow(clan, before?.Members ?? []);
        if (before is null || before.Stock == clan.Stock) return;
        foreach (var field in Fields.Where(field => field.Broadcasts.IsHeard)) field.Say(new InventoryUpdateMessage(), clan.Id);
    }

    public void Greet(Desk desk, DateTimeOffset now)
    {
        foreach (var id in Newcomers) People.Meet(desk, id, now);
        Newcomers.Clear();
    }

    /// <summary>Neighbours have no record that would tell of their tribe.</summary>
    void Follow(Clan clan, string[] before)
    {
        foreach (var id in clan.Members)
            if (People.Find(id) is { } member) Learn(member with { Tribe = clan.Id });
            else Newcomers.Add(id);
        foreach (var id in before.Except(clan.Members))
            if (People.Find(id) is { } gone && gone.Tribe == clan.Id) Learn(gone with { Tribe = "" });
    }

    public void ForgetPlayer(string id)
    {
        if (People.Find(id) is not { } person) return;
        foreach (var field in Fields) Leave(field, person);
        People.Forget(person);
    }

    public static void Leave(Field field, Person person)
    {
        ChangeTribe(field, person with { Tribe = "" });
        foreach (var group in field.Things.Where(thing => thing.Owner == person.Id && thing.IsGroup).ToList()) Groups.Leave(field, group);
        if (field.Bases.GetValueOrDefault(person.Id) is { } home) Structures.Remove(field, home);
    }

    /// <summary>What a tribe has built leaves the map with it.</summary>
    public void ForgetTribe(string id)
    {
        if (People.FindClan(id) is not { } clan) return;
        foreach (var field in Fields) Leave(field, id);
        People.Forget(clan);
    }

    public static void Leave(Field field, string tribe)
    {
        foreach (var structure in field.Things.Where(thing => thing.Tribe == tribe && thing.Structure is not null
            && thing.Kind is not PlayerBaseComponentData).ToList())
            Structures.Remove(field, structure);
        if (Land.Of(field, tribe) is { Count: > 0 } land) Land.SetHolder(field, land, "");
    }
}
