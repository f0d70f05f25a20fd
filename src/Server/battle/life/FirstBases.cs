namespace Server;

/// <summary>Where somebody begins who comes to the map for the first time: among people.</summary>
public static class FirstBases
{
    /// <summary>So many players live on a field before the next ones begin on another.</summary>
    const int Village = 20;

    /// <summary>Players who have a base on one field at the same time.</summary>
    public const int MostPlayers = 200;

    /// <summary>Tiles between the neighbours' warehouse and the first player.</summary>
    const int Apart = 15;

    static IEnumerable<Thing> PlayersOn(Field field) => field.Bases.Values.Where(home => PlayedLife.IsPlayer(home.Owner));

    static IEnumerable<Thing> MatesOn(Field field, string tribe) => field.Bases.Values.Where(home => tribe != "" && home.Tribe == tribe);

    /// <summary>That of the tribe; for all others where most players are, so that friends who come one by one meet.</summary>
    public static Field FindField(TribeMap map, string tribe)
    {
        var open = map.Fields.Where(PlayerBases.HasRoom).ToList();
        return open.Find(field => field.Warehouses.ContainsKey(tribe))
            ?? open.Where(field => MatesOn(field, tribe).Any()).MaxBy(field => MatesOn(field, tribe).Count())
            ?? open.Where(field => PlayersOn(field).Count() < Village).MaxBy(field => PlayersOn(field).Count())
            ?? open.MinBy(field => field.Bases.Count)
            ?? map.Fields.First();
    }

    /// <summary>On the field to which the player has come, or on another one if nobody there gives way.</summary>
    public static (Field Field, Thing Base)? Settle(TribeMap map, Field field, PlayerDocument player)
    {
        if (!IsExpected(player)) return null;
        foreach (var where in map.Fields.OrderBy(other => other != field).ThenBy(other => other.Bases.Count).ToList())
        {
            if (!MakeRoom(map, where, field.Now) || Found(where, player.Player.Id, player.Notes.PackedBase) is not { } home) continue;
            player.Notes.PackedBase = null;
            player.Player.UserField.BaseLocation = new() { FieldIndex = where.Index, Server = BattleAddress.ServerName };
            return (where, home);
        }
        return null;
    }

    /// <summary>Who has bred somebody to send out, or was there before.</summary>
    static bool IsExpected(PlayerDocument player) => player.Notes.PackedBase is not null || player.Player.Record.BestLevel >= TribeData.LeastLevel
        || player.Player.UnitDatas.Exists(unit => unit.GetLevel() >= TribeData.LeastLevel);

    /// <summary>
    /// On a full field somebody who is away gives way: whoever has played for the shortest time, so that guests without end take the
    /// places of each other. False when all are there.
    /// </summary>
    public static bool MakeRoom(TribeMap map, Field field, DateTimeOffset now)
    {
        var players = PlayersOn(field).ToList();
        if (players.Count < MostPlayers) return true;
        var guest = players.Where(home => !map.IsHere(home.Owner, now)).MinBy(home => map.People.Find(home.Owner)?.Played);
        if (guest is not null) PlayerBases.Pack(field, guest);
        return guest is not null;
    }

    /// <summary>Null when no ground is free.</summary>
    public static Thing? Found(Field field, string user, PlayerBaseComponentData? known = null)
    {
        if (FindPlace(field, field.People.Find(user)!.Tribe) is not { } place) return null;
        var home = PlayerBases.Found(field, user, place, known);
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
