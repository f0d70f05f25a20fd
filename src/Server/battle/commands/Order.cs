namespace Server;

/// <summary>A command that cannot be carried out. Nothing has changed, and the player hears the reason.</summary>
public sealed class CommandRefusal(UserErrorType why) : Exception($"{why}")
{
    public UserErrorType Why => why;
}

/// <summary>One player's command at work on one field.</summary>
public sealed class Order(TribeMap map, Field field, Desk desk, PlayerDocument document)
{
    public TribeMap Map => map;
    public Field Field => @field;
    public PlayerDocument Document => document;
    public User Player => document.Player;
    public string Id => document.Player.Id;
    public DateTimeOffset Now => @field.Now;

    /// <summary>Null for players without one.</summary>
    public Tribe? Tribe { get; } = Belonging.TribeOf(desk, document.Player);

    public string TribeId => Tribe?.Data.Id ?? "";
    public string Side => TribeId == "" ? Id : TribeId;

    public static TribeProperty Rules => DataRepository.Instance.TribeData;

    // --- What must be so

    public static void Need(bool isSo, UserErrorType otherwise)
    {
        if (!isSo) throw new CommandRefusal(otherwise);
    }

    public static T Need<T>(T? thing, UserErrorType otherwise = UserErrorType.NotFoundData) where T : class => thing ?? throw new CommandRefusal(otherwise);

    void NeedRole(params ReadOnlySpan<TribeRole> roles) =>
        Need(Tribe?.Data.GetMine(Player) is { } mine && roles.Contains(mine.Role), UserErrorType.PermissionDenied);

    public void NeedMaster() => NeedRole(TribeRole.Master);
    public void NeedOfficer() => NeedRole(TribeData.Leaders);
    public void NeedBuilder() => NeedRole(TribeData.Builders);
    public void NeedCrafter() => NeedRole(TribeData.Crafters);

    public Thing NeedOwnGroup(int id) => Need(field.Find(id) is { Kind: UnitGroupComponentData } group && group.Owner == Id ? group : null);

    /// <summary>An own group that stands on the tile, with nobody to fight there.</summary>
    public void NeedOwnGroupAt(TilePosition place) =>
        Need(place.IsOnField && !Duels.IsBattle(field, place) && field.GroupsAt(place).Any(group => group.IsStanding && group.Owner == Id),
            UserErrorType.MoveError);

    /// <summary>Whether something hostile stands on the tile or beside it.</summary>
    public bool HasHostileNear(TilePosition place) =>
        place.Within(1).Any(near => field.BuildingAt(near) is { } building && TribeRules.IsHostile(building.Data, building.Kind, Id, TribeId));

    // --- Goods of the tribe

    Dictionary<TribeItemType, int> Stock => Tribe!.Data.Inventory;

    public void Pay(IReadOnlyDictionary<TribeItemType, int> price)
    {
        Need(price.All(item => Stock.GetValueOrDefault(item.Key) >= item.Value), UserErrorType.ResourceNotEnough);
        foreach (var (type, amount) in price) Stock[type] -= amount;
    }

    public void PayBack(IReadOnlyDictionary<TribeItemType, int> price)
    {
        foreach (var (type, amount) in price) GivingOperations.Give(Tribe!, type, amount);
    }

    // --- The player's own goods

    /// <summary>Takes one, and tells the game so.</summary>
    public void Spend(Define.ItemType type)
    {
        Need(Player.GetItem(type) > 0, UserErrorType.ResourceNotEnough);
        Player.Inventory[type] = Player.GetItem(type) - 1;
        field.Tell(Id, HubMethod.OnUserInventoryUpdateMessage, new UserInventoryUpdateMessage { TargetId = Id, InventoryAdd = new() { [(int)type] = -1 } });
    }
}
