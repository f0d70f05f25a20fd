namespace Server;

/// <summary>The player's own base: where it stands, who guards it, and what helps it.</summary>
public static class BaseCommands
{
    const int MatesGuards = 1;

    /// <summary>What can be used on a base, and how.</summary>
    static readonly Dictionary<Define.ItemType, Action<Order, Thing>> _items = new()
    {
        [Define.ItemType.BaseBubble8] = (order, home) => Shield(order, home, 8),
        [Define.ItemType.BaseBubble24] = (order, home) => Shield(order, home, 24),
        [Define.ItemType.BaseRepairKit] = (order, home) => Structures.Mend(order.Field, home),
    };

    public static void AddTo(Commands.Table commands)
    {
        commands.Add<MovePlayerBaseCommandWrapper>((order, wrapper) => Move(order, Order.Need(wrapper.Command).Position));
        commands.Add<AddUnitBaseCommandWrapper>((order, wrapper) => AddGuard(order, Order.Need(wrapper.Command)));
        commands.Add<RemoveUnitBaseCommandWrapper>((order, wrapper) => RemoveGuard(order, Order.Need(wrapper.Command)));
        commands.Add<UsePlayerBaseCommandWrapper>((order, wrapper) => Use(order, (Define.ItemType)Order.Need(wrapper.Command).ItemType));
    }

    static void NeedRest(Order order, Thing home)
    {
        Order.Need(order.Player.UserField.UnitGroupIds.Count == 0, UserErrorType.HasSummonedUnits);
        Order.Need(((PlayerBaseComponentData)home.Kind).LastMoveTime + Order.Rules.PlayerBaseMoveCoolTime <= order.Now, UserErrorType.MovementOnCooldown);
    }

    static void Move(Order order, TilePosition place)
    {
        var (field, player) = (order.Field, order.Player);
        var (from, home) = order.Map.FindBase(order.Id) ?? throw new CommandRefusal(UserErrorType.NotFoundData);
        Order.Need(place.IsOnField && field[place].IsBuildable() && field.BuildingAt(place) is null, UserErrorType.MoveError);
        Order.Need(!field[place].IsOccupied || field[place].OccupyingTribeID == order.TribeId, UserErrorType.MoveError);
        Order.Need(!Places.HasStranger(field, place, order.Side) && !order.HasHostileNear(place), UserErrorType.MoveError);
        var isBesideRelic = place.Neighbours().Any(beside => field.BuildingAt(beside)?.Kind is PointTowerComponentData);
        Order.Need(!isBesideRelic, UserErrorType.MoveError);
        NeedRest(order, home);
        if (player.DailyCount.FreeBaseMoveCount < Order.Rules.PlayerBaseMoveFree)
            field.Tell(order.Id, HubMethod.OnUserInventoryUpdateMessage,
                new UserInventoryUpdateMessage { TargetId = order.Id, FreeMove = ++player.DailyCount.FreeBaseMoveCount });
        else order.Spend(Define.ItemType.BaseMoveTicket);

        PlayerBases.Move(from, home, field, place, home.Hp, moved => moved.LastMoveTime = order.Now);
        player.UserField.BaseLocation = new() { FieldIndex = field.Index, Server = BattleAddress.ServerName };
    }

    static void AddGuard(Order order, AddUnitBaseCommand command)
    {
        var (field, player) = (order.Field, order.Player);
        var home = Order.Need(field.Find(command.TargetBaseEntityId) is { Kind: PlayerBaseComponentData } found ? found : null);
        var (data, isOwn) = ((PlayerBaseComponentData)home.Kind, home.Owner == order.Id);
        Order.Need(isOwn || order.TribeId != "" && home.Tribe == order.TribeId, UserErrorType.PermissionDenied);
        Order.Need(!Duels.IsBattle(field, home.Place), UserErrorType.SummonError);
        var unit = GroupCommands.NeedCreature(order, command.UnitIds, command.RunePresetId);
        var guards = PlayerBases.GuardsOf(field, home).Count(guard => guard.Owner == home.Owner == isOwn);
        var most = isOwn ? TribeRules.MostGuards(player, data) : MatesGuards;
        Order.Need(guards < most && (isOwn || player.UserField.SupportBaseCount < Order.Rules.PlayerBaseMaxSupport), UserErrorType.MaxSupportUnitsReached);

        // From now on it belongs to the base.
        player.UnitDatas.Remove(unit);
        order.Document.Notes.Growth.Remove(unit.Id);
        if (!isOwn) (player.UserField.SupportBaseCount, player.UserField.BaseSupportedUserId) = (player.UserField.SupportBaseCount + 1, home.Owner);
        var group = Groups.Spawn(field,
            new DefenceUnitGroupComponentData { UnitCount = 1, Level = unit.GetLevel(), Skin = Groups.ToWire(unit.Status.Skin), UserId = order.Id },
            order.Id, order.TribeId, home.Place, unit.Status, RuneBook.Read(player, command.RunePresetId), unit);
        data.DefenceUnitEntityIds!.Add(group.Id);
        PlayerBases.ShowGuards(field, home);
        Places.Review(field, home.Place);
    }

    static void RemoveGuard(Order order, RemoveUnitBaseCommand command)
    {
        var field = order.Field;
        var home = Order.Need(field.Find(command.TargetBaseEntityId), UserErrorType.PermissionDenied);
        var guards = (home.Kind as PlayerBaseComponentData)?.DefenceUnitEntityIds;
        Order.Need(home.Owner == order.Id && guards?.Contains(command.TargetEntityId) == true, UserErrorType.PermissionDenied);
        var guard = Order.Need(field.Find(command.TargetEntityId), UserErrorType.PermissionDenied);
        Order.Need(!Duels.IsBattle(field, guard.Place), UserErrorType.EnemyBehindNest);
        PlayerBases.SendHome(field, guard);
    }

    static void Use(Order order, Define.ItemType type)
    {
        var home = Order.Need(order.Field.Bases.GetValueOrDefault(order.Id));
        Order.Need(_items.ContainsKey(type) && order.Player.GetItem(type) > 0, UserErrorType.ResourceNotEnough);
        Order.Need(!Duels.IsBattle(order.Field, home.Place), UserErrorType.EnemyBehindNest);
        if (type == Define.ItemType.BaseRepairKit) Order.Need(home.Hp < home.MostHp, UserErrorType.MoveError);
        else NeedRest(order, home);
        order.Spend(type);
        _items[type](order, home);
    }

    static void Shield(Order order, Thing home, int hours) =>
        PlayerBases.SetBubble(order.Field, home, ((PlayerBaseComponentData)home.Kind).GetBubbleEnd(order.Now, hours));
}
