namespace Server;

/// <summary>Where somebody begins who comes to the map for the first time: among people.</summary>
public static class FirstBases
{
    /// <summary>So many players live on a field before the next ones begin on another.</summary>
    const int Village = 20;

    /// <summary>From the neighbours' warehouse: in sight of them, and out of their way.</summary>
    const int Nearest = 15, Farthest = 25;

    static IEnumerable<Thing> PlayersOn(Field field) => field.Bases.Values.Where(home => PlayedLife.IsPlayer(home.Owner));

    static Thing? FindMates(Field field, string tribe) => tribe == "" ? null
        : field.Warehouses.GetValueOrDefault(tribe) ?? field.Bases.Values.FirstOrDefault(home => home.Tribe == tribe);

    /// <summary>That of the tribe; for all others where most players are, so that friends who come one by one meet.</summary>
    public static Field FindField(TribeMap map, string tribe) =>
        map.FindWarehouse(tribe)?.Field
        ?? map.Fields.FirstOrDefault(field => FindMates(field, tribe) is not null)
        ?? map.Fields.Where(field => PlayersOn(field).Count() < Village).MaxBy(field => PlayersOn(field).Count())
        ?? map.Fields.MinBy(field => field.Bases.Count)!;

    public static Thing Found(Field field, string user)
    {
        var place = FindPlace(field, field.People.Find(user)!.Tribe) ?? throw new InvalidOperationException($"field {field.Index} has no room for a base");
        var home = PlayerBases.Found(field, user, place);
        home.Notes.Arrived = field.Now;
        return home;
    }

    /// <summary>Beside mates; else beside whoever has come last, or a neighbour who lives at the edge.</summary>
    static TilePosition? FindPlace(Field field, string tribe)
    {
        if (FindMates(field, tribe) is { } mates) return FindBeside(field, mates.Place, _ => true);
        var centre = field.Warehouses.Values.FirstOrDefault(warehouse => field.People.FindClan(warehouse.Tribe)?.HomeField == field.Index)?.Place;
        var next = PlayersOn(field).MaxBy(home => home.Notes.Arrived)
            ?? field.Bases.Values.Where(home => centre?.DistanceTo(home.Place) < Nearest).MaxBy(home => centre?.DistanceTo(home.Place));
        return (next?.Place ?? centre) is { } beside
            ? FindBeside(field, beside, place => centre is null || place.DistanceTo(centre.Value) is >= Nearest and <= Farthest)
            : PlayerBases.FindPlace(field);
    }

    /// <summary>Above or below rather than to the side: the screen is upright, and shows them at first sight.</summary>
    static TilePosition? FindBeside(Field field, TilePosition other, Func<TilePosition, bool> isWanted)
    {
        var free = field.Tiles.Select(tile => tile.Pos).Where(place => isWanted(place) && PlayerBases.IsFree(field, place, PlayerBases.Room)).ToList();
        return free.Count > 0 ? free.MinBy(place => place.DistanceTo(other) + Math.Abs(place.X - other.X)) : PlayerBases.FindPlace(field);
    }
}
