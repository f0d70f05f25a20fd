namespace Server;

/// <summary>Where somebody begins who comes to the map for the first time: among people.</summary>
public static class FirstBases
{
    /// <summary>So many players live on a field before the next ones begin on another.</summary>
    const int Village = 20;

    /// <summary>Tiles between the neighbours' warehouse and the first player.</summary>
    const int Apart = 15;

    static IEnumerable<Thing> PlayersOn(Field field) => field.Bases.Values.Where(home => PlayedLife.IsPlayer(home.Owner));

    static IEnumerable<Thing> MatesOn(Field field, string tribe) => field.Bases.Values.Where(home => tribe != "" && home.Tribe == tribe);

    /// <summary>That of the tribe; for all others where most players are, so that friends who come one by one meet.</summary>
    public static Field FindField(TribeMap map, string tribe) =>
        map.FindWarehouse(tribe)?.Field
        ?? map.Fields.Where(field => MatesOn(field, tribe).Any()).MaxBy(field => MatesOn(field, tribe).Count())
        ?? map.Fields.Where(field => PlayersOn(field).Count() < Village).MaxBy(field => PlayersOn(field).Count())
        ?? map.Fields.MinBy(field => field.Bases.Count)!;

    public static Thing Found(Field field, string user)
    {
        var place = FindPlace(field, field.People.Find(user)!.Tribe) ?? throw new CommandRefusal(UserErrorType.MoveError);
        var home = PlayerBases.Found(field, user, place);
        home.Notes.Arrived = field.Now;
        return home;
    }

    /// <summary>
    /// Beside mates; else where the first player lives, so that a village grows there; else in sight of a neighbour who lives
    /// at the edge of theirs.
    /// </summary>
    static TilePosition? FindPlace(Field field, string tribe)
    {
        var friend = field.Warehouses.GetValueOrDefault(tribe) ?? MatesOn(field, tribe).FirstOrDefault()
            ?? PlayersOn(field).MinBy(home => home.Notes.Arrived);
        if (friend is not null) return FindBeside(field, friend.Place);
        var centre = field.Warehouses.Values.FirstOrDefault(warehouse => field.People.FindClan(warehouse.Tribe)?.HomeField == field.Index)?.Place;
        if (centre is not { } theirs) return PlayerBases.FindPlace(field);
        var edge = field.Bases.Values.Where(home => home.Place.DistanceTo(theirs) < Apart).MaxBy(home => home.Place.DistanceTo(theirs));
        return FindBeside(field, edge?.Place ?? theirs, place => place.DistanceTo(theirs) >= Apart);
    }

    /// <summary>Above or below rather than to the side: the screen is upright, and shows them at first sight.</summary>
    static TilePosition? FindBeside(Field field, TilePosition other, Func<TilePosition, bool>? isWanted = null) =>
        field.Tiles.Select(tile => tile.Pos).OrderBy(place => place.DistanceTo(other) + Math.Abs(place.X - other.X))
            .Where(place => isWanted?.Invoke(place) != false && PlayerBases.IsFree(field, place, PlayerBases.Room))
            .Cast<TilePosition?>().FirstOrDefault() ?? PlayerBases.FindPlace(field);
}
