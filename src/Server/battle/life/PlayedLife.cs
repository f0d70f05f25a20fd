namespace Server;

/// <summary>
/// The neighbours on the map. They settle round the warehouse of their tribe, gather, defend its land, raid now and then, and
/// come when a mate calls. What they lose comes back.
/// </summary>
public static class PlayedLife
{
    public const string BeastPrefix = "npc-";
    public static readonly Alarm Round = new("round", Live), Raid = new("raid", Attack);

    const int Gatherers = 3, Bases = 5, LandTiles = 12, Walls = 4, Claws = 20, Reach = 10, Helpers = 2;
    static readonly TimeSpan _round = TimeSpan.FromMinutes(5), _rest = TimeSpan.FromHours(1), _longRest = TimeSpan.FromHours(6);
    static readonly TimeSpan _raid = TimeSpan.FromHours(2), _visit = TimeSpan.FromHours(1);

    /// <summary>So long they leave a base alone that was moved, and all that belongs to a newcomer.</summary>
    static readonly TimeSpan _mercy = TimeSpan.FromHours(24), _welcome = TimeSpan.FromDays(3);

    /// <summary>A player or a neighbour, and neither a beast nor nobody.</summary>
    public static bool IsPerson(string owner) => owner != "" && !owner.StartsWith(BeastPrefix, StringComparison.Ordinal);

    public static bool IsPlayer(string user) => IsPerson(user) && !Neighbours.Are(user);

    /// <summary>A creature of that level, as strong in each way as in the others.</summary>
    public static Status Grow(int level) =>
        new() { Damage = Math.Max(1, level / 3), Speed = Math.Max(1, level / 3), Hp = 10 * Math.Max(1, level - 2 * (level / 3)) };

    static IEnumerable<Person> MembersOf(Field field, Clan clan) => clan.Members.Select(field.People.Find).OfType<Person>();

    /// <summary>Tribes with members whom the server plays, and with land on this field.</summary>
    static List<(Clan Clan, Thing Warehouse)> Here(Field field) =>
        [.. field.Warehouses.Values.Select(warehouse => (Clan: field.People.FindClan(warehouse.Tribe), warehouse))
            .Where(pair => pair.Clan is { Neighbours: not "" }).Select(pair => (pair.Clan!, pair.warehouse))];

    // --- Their land

    public static void Wake(Field field)
    {
        if (!Field.IsSet(field.Ground, Round)) field.Set(field.Ground, Round, _round);
        if (!Field.IsSet(field.Ground, Raid)) field.Set(field.Ground, Raid, _raid);
    }

    public static void Settle(Field field)
    {
        foreach (var clan in field.People.Clans.Where(clan => clan.HomeField == field.Index).ToList()) Found(field, clan);
    }

    static void Found(Field field, Clan clan)
    {
        if (MembersOf(field, clan).FirstOrDefault() is not { } founder || PlayerBases.FindPlace(field) is not { } place) return;
        List<TilePosition> land = [place, .. place.Within(2)
            .Where(near => near != place && field[near].IsBuildable() && !field[near].IsOccupied && field.At(near).Count == 0).Take(LandTiles)];
        Structures.Build(field, TribeStructureType.StructureWarehouse, founder.Id, clan.Id, place);
        Land.SetHolder(field, land, clan.Id);
        foreach (var type in Enumerable.Repeat(TribeStructureType.StructureWall, Walls).Append(TribeStructureType.StructureCatapult)
            .Append(TribeStructureType.StructureAlarmTower))
            Build(field, clan, founder, type);
        Inhabit(field, clan, place);
    }

    static void Build(Field field, Clan clan, Person founder, TribeStructureType type)
    {
        if (Land.Of(field, clan.Id).Where(place => field.At(place).Count == 0).Cast<TilePosition?>().LastOrDefault() is not { } place) return;
        var structure = Structures.Build(field, type, founder.Id, clan.Id, place);
        if (type == TribeStructureType.StructureCatapult)
            Catapults.Load(field, structure, new Dictionary<TribeAmmoType, int> { [TribeAmmoType.AmmoClaw] = Claws },
                new Dictionary<TribeAmmoType, int> { [TribeAmmoType.AmmoClaw] = Claws });
    }

    /// <summary>Some members live round the warehouse, each with a guard.</summary>
    static void Inhabit(Field field, Clan clan, TilePosition centre)
    {
        foreach (var member in MembersOf(field, clan).Take(Bases))
        {
            if (!field.Bases.TryGetValue(member.Id, out var home))
            {
                if (PlayerBases.FindPlace(field, place => place.DistanceTo(centre) <= Reach) is not { } place) continue;
                home = PlayerBases.Found(field, member.Id, place);
            }
            if (PlayerBases.GuardsOf(field, home).Count > 0 || IsMourned(field, member.Id)) continue;
            var guard = Groups.Spawn(field,
                new DefenceUnitGroupComponentData { UnitCount = 1, Level = member.Level, Skin = SkinInfo.FromBase64(member.Look), UserId = member.Id },
                member.Id, clan.Id, home.Place, Grow(member.Level), []);
            ((PlayerBaseComponentData)home.Kind).DefenceUnitEntityIds!.Add(guard.Id);
            PlayerBases.ShowGuards(field, home);
        }
    }

    // --- Their days

    static List<Thing> GroupsOf(Field field, Clan clan) =>
        [.. field.Things.Where(thing => thing.Kind is UnitGroupComponentData && thing.Tribe == clan.Id && !IsPlayer(thing.Owner))];

    static bool IsIdle(Field field, Thing group) =>
        group is { IsStanding: true, IsFighting: false } && group.Notes.Work is "" or nameof(Gathering) && !Duels.IsBattle(field, group.Place);

    static void Live(Field field, Thing ground)
    {
        field.Set(ground, Round, _round);
        foreach (var (clan, warehouse) in Here(field))
        {
            Inhabit(field, clan, warehouse.Place);
            var groups = GroupsOf(field, clan);
            var idle = groups.FindAll(group => IsIdle(field, group));
            var next = groups.Count < Gatherers ? SendOut(field, clan, groups)
                : idle.Count > 0 ? idle[field.Chance.Next(idle.Count)]
                : null;
            if (next is not null) Walk(field, next, PickGoal(field, next));
        }
    }

    static Thing? SendOut(Field field, Clan clan, List<Thing> groups, int mostLevel = int.MaxValue)
    {
        var free = MembersOf(field, clan)
            .FirstOrDefault(member => field.Bases.ContainsKey(member.Id) && !groups.Exists(group => group.Owner == member.Id) && !IsMourned(field, member.Id));
        if (free is null || field.Bases[free.Id].Place is var place && Places.HasStranger(field, place, clan.Id)) return null;
        var level = Math.Min(free.Level, mostLevel);
        return Groups.Spawn(field, new UnitGroupComponentData { UnitIds = [1], Level = level, Skin = SkinInfo.FromBase64(free.Look) }, free.Id,
            clan.Id, place, Grow(level), []);
    }

    /// <summary>A node near by, or home now and then.</summary>
    static TilePosition PickGoal(Field field, Thing group)
    {
        const int Near = 4;
        var nodes = field.Things.Where(thing => thing.Kind is GatheringNodeComponentData && thing.Place != group.Place
            && !Places.HasStranger(field, thing.Place, group.Side))
            .OrderBy(node => node.Place.DistanceTo(group.Place)).Take(Near).Select(node => node.Place).ToList();
        if (field.Bases.GetValueOrDefault(group.Owner) is { } home && home.Place != group.Place) nodes.Add(home.Place);
        return nodes.Count == 0 ? group.Place : nodes[field.Chance.Next(nodes.Count)];
    }

    static bool Walk(Field field, Thing group, TilePosition goal)
    {
        if (Walking.FindWay(field, group, group.Place, goal) is not { Count: > 1 } way) return false;
        Walking.Start(field, group, way);
        return true;
    }

    // --- Friends and foes

    /// <summary>Somebody has come to their land: the nearest of them goes there, one at a time.</summary>
    public static void Meet(Field field, Thing stranger)
    {
        if (field[stranger.Place].OccupyingTribeID is not { Length: > 0 } tribe || tribe == stranger.Tribe
            || field.People.FindClan(tribe) is not { Neighbours: not "" } clan) return;
        var groups = GroupsOf(field, clan);
        if (groups.Exists(group => group.IsWalking && group.Notes.Way[^1] == stranger.Place || group.Place == stranger.Place)) return;
        foreach (var group in groups.Where(group => IsIdle(field, group)).OrderBy(group => group.Place.DistanceTo(stranger.Place)))
            if (Walk(field, group, stranger.Place)) return;
    }

    /// <summary>A mate has called.</summary>
    public static void Answer(Field field, string tribe, TilePosition place)
    {
        if (field.People.FindClan(tribe) is not { Neighbours: not "" } clan) return;
        var left = Helpers;
        foreach (var group in GroupsOf(field, clan).Where(group => IsIdle(field, group)).OrderBy(group => group.Place.DistanceTo(place)))
            if (left > 0 && Walk(field, group, place)) left--;
    }

    /// <summary>Whoever has nobody on the field finds everything again: the server's own leave it alone.</summary>
    static bool IsAway(Field field, string side) => (field.People.FindClan(side)?.HasPlayers ?? IsPlayer(side))
        && !field.Visits.Any(visit => visit.Value + _visit > field.Now && (visit.Key == side || field.People.Find(visit.Key)?.Tribe == side));

    /// <summary>It belongs to a newcomer, and has not gone where others live or on their land: whoever does that wants to fight.</summary>
    static bool IsNewcomers(Field field, Thing thing) => field.Bases.GetValueOrDefault(thing.Owner)?.Notes.Arrived + _welcome > field.Now
        && (!field[thing.Place].IsOccupied || field[thing.Place].OccupyingTribeID == thing.Tribe)
        && !(thing.IsGroup && field.BuildingAt(thing.Place)?.IsForeignTo(thing) == true);

    /// <summary>The server's own leave alone who is away.</summary>
    public static bool MustSpare(Field field, Thing thing, string side) => !IsPlayer(thing.Owner) && side != "" && side != thing.Side && IsAway(field, side);

    /// <summary>And newcomers, who live beside them and would be in everybody's way.</summary>
    public static bool MustSpare(Field field, Thing thing, Thing other) => MustSpare(field, thing, other.Side)
        || !IsPlayer(thing.Owner) && other.Side != thing.Side && IsNewcomers(field, other);

    /// <summary>Only tribes of the server's own raid, with nobody stronger than who is raided, and never newcomers.</summary>
    static void Attack(Field field, Thing ground)
    {
        field.Set(ground, Raid, _raid);
        foreach (var (clan, _) in Here(field).Where(pair => pair.Clan.HomeField == field.Index))
        {
            var targets = field.Things.Where(thing => thing.Structure is not null && thing.Side != clan.Id && CanRaid(field, thing)
                && !IsAway(field, thing.Side)).ToList();
            if (targets.Count == 0) continue;
            var target = targets[field.Chance.Next(targets.Count)];
            var level = field.People.Find(target.Owner)?.Level ?? 0;
            var groups = GroupsOf(field, clan);
            if ((groups.Find(group => IsIdle(field, group) && group.Level <= level) ?? SendOut(field, clan, groups, level)) is { } raider)
                Walk(field, raider, target.Place);
        }
    }

    static bool CanRaid(Field field, Thing thing) => !IsNewcomers(field, thing) && thing.Kind switch
    {
        PlayerBaseComponentData home => !PlayerBases.IsShielded(field, home) && thing.Notes.Placed + _mercy <= field.Now,
        FieldBuffTowerComponentData or PointTowerComponentData => false,
        _ => true,
    };

    // --- Losses

    static bool IsMourned(Field field, string user) =>
        field.Ground.Notes.Comebacks.Exists(comeback => comeback.What == nameof(PlayedLife) && comeback.Who == user);

    public static void Mourn(Field field, Thing lost)
    {
        if (!Neighbours.Are(lost.Owner)) return;
        if (lost.IsGroup) Comebacks.Await(field, nameof(PlayedLife), _rest, who: lost.Owner);
        else if (field.People.FindClan(lost.Tribe)?.HomeField == field.Index)
            Comebacks.Await(field, nameof(PlayedLife), lost.Kind is WarehouseComponentData ? _longRest : _rest, (int)lost.StructureType, lost.Tribe);
    }

    /// <summary>Fallen groups are sent out again by the next round. Without a warehouse nothing else is built.</summary>
    public static void Return(Field field, Comeback comeback)
    {
        if (comeback.Number == 0 || field.People.FindClan(comeback.Who) is not { } clan) return;
        var type = (TribeStructureType)comeback.Number;
        if (type == TribeStructureType.StructureWarehouse && !field.Warehouses.ContainsKey(clan.Id)) Found(field, clan);
        else if (field.Warehouses.ContainsKey(clan.Id) && MembersOf(field, clan).FirstOrDefault() is { } founder) Build(field, clan, founder, type);
    }
}
