namespace Server;

/// <summary>Sending groups out, leading them, and taking them home.</summary>
public static class GroupCommands
{
    public static void AddTo(Commands.Table commands)
    {
        commands.Add<SpawnCommandWrapper>((order, wrapper) => Spawn(order, Order.Need(wrapper.Command)));
        commands.Add<MovementCommandWrapper>((order, wrapper) => Move(order, Order.Need(wrapper.Command)));
        commands.Add<StopMovementCommandWrapper>((order, wrapper) => Stop(order, wrapper.EntityId));
        commands.Add<RecallCommandWrapper>((order, wrapper) => Recall(order, Order.Need(wrapper.Command).EntityId));
        commands.Add<TribePortalCommandWrapper>((order, wrapper) => Jump(order, Order.Need(wrapper.Command)));
        commands.Add<ClaimGatheredCommandWrapper>((order, wrapper) => Claim(order, Order.Need(wrapper.Command)));
        commands.Add<ClaimPointTowerCommandWrapper>((order, wrapper) => ClaimTower(order, Order.Need(wrapper.Command).TargetEntityId));
    }

    /// <summary>One grown creature, strong and unhurt, that is at home.</summary>
    public static UnitInfo NeedCreature(Order order, List<int>? ids, int preset)
    {
        Order.Need(ids is [_] && preset is >= 0 and < Runes.Presets && Expeditions.IsIdle(order.Player, ids[0]), UserErrorType.SummonError);
        var unit = order.Player.GetUnit(ids![0])!;
        Order.Need(unit.GetLevel() >= TribeData.LeastLevel, UserErrorType.LevelTooLow);
        Order.Need(Feeding.TryHeal(order.Player, unit, order.Now), UserErrorType.HurtUnitExists);
        return unit;
    }

    static void Spawn(Order order, SpawnCommand command)
    {
        var field = order.Field;
        var home = Order.Need(field.Bases.GetValueOrDefault(order.Id) is { } own && own.Place == command.Position ? own : null);
        Order.Need(order.Player.UserField.UnitGroupIds.Count < TribeRules.MostGroups(order.Player), UserErrorType.MaxSummonUnitsReached);
        var unit = NeedCreature(order, command.UnitIds, command.RunePresetId);
        // Under the bubble no guard drives a stranger away.
        Order.Need(PlayerBases.IsShielded(field, (PlayerBaseComponentData)home.Kind) || !Places.HasStranger(field, home.Place, order.Side),
            UserErrorType.EnemyBehindNest);

        PlayerBases.SetBubble(field, home, null);
        order.Player.UserField.UnitGroupIds.Add(unit.Id);
        Groups.Spawn(field, new UnitGroupComponentData { UnitIds = [unit.Id], Level = unit.GetLevel(), Skin = Groups.ToWire(unit.Status.Skin) },
            order.Id, order.TribeId, home.Place, unit.Status, RuneBook.Read(order.Player, command.RunePresetId));
        Places.Review(field, home.Place);
    }

    static void Move(Order order, MovementCommand command)
    {
        var (field, group) = (order.Field, order.NeedOwnGroup(command.EntityId));
        Order.Need(!group.IsFighting && !Duels.IsBattle(field, group.Place), UserErrorType.MoveError);
        var way = Order.Need(Walking.FindWay(field, group, group.IsWalking ? group.Notes.Way[1] : group.Place, command.TargetPos),
            UserErrorType.CannotFindPath);
        if (group.IsWalking) group.Notes.Turn = command.TargetPos;
        else if (way.Count > 1) Walking.Start(field, group, way);
    }

    static void Stop(Order order, int id)
    {
        Order.Need(order.Field.Find(id) is { Kind: UnitGroupComponentData, IsWalking: true } group && group.Owner == order.Id, UserErrorType.MoveError);
        Walking.StopAhead(order.Field, order.Field.Find(id)!);
    }

    static void Recall(Order order, int id)
    {
        var (field, group) = (order.Field, order.NeedOwnGroup(id));
        Order.Need(group.IsStanding && field.Bases.GetValueOrDefault(order.Id)?.Place == group.Place && !Duels.IsBattle(field, group.Place),
            UserErrorType.MoveError);
        Groups.Recall(field, group);
    }

    static void Jump(Order order, TribePortalCommand command)
    {
        var field = order.Field;
        var target = Order.Need(FindPortal(command.ToPortal));
        var portals = (command.FromPortals ?? []).Distinct().Select(FindPortal).OfType<Thing>();
        foreach (var from in portals.Where(from => from != target && !Duels.IsBattle(field, from.Place)))
            Walking.Jump(field, [.. field.GroupsAt(from.Place).Where(IsCalled)], target.Place);

        bool IsCalled(Thing group) => group.Owner == order.Id && command.Entities?.Contains(group.Id) == true && group.IsStanding;

        Thing? FindPortal(int id) =>
            field.Find(id) is { Kind: TribePortalComponentData } portal && order.TribeId != "" && portal.Tribe == order.TribeId ? portal : null;
    }

    /// <summary>A tap that comes late changes nothing.</summary>
    static void Claim(Order order, ClaimGatheredCommand command)
    {
        if (order.Field.Find(command.UnitGroupEntityId) is not { } group || group.Owner != order.Id || group.Notes.WorkOn != command.TargetNodeEntityId
            || order.Field.Find(command.TargetNodeEntityId) is not { Kind: GatheringNodeComponentData } node) return;
        GatheringNodes.Pay(order.Field, node, group.Id);
        GatheringNodes.ShowGroups(order.Field, node);
    }

    static void ClaimTower(Order order, int id)
    {
        Order.Need(order.Tribe is not null, UserErrorType.PermissionDenied);
        var tower = Order.Need(order.Field.Find(id) is { Kind: PointTowerComponentData } found ? found : null);
        order.NeedOwnGroupAt(tower.Place);
        Order.Need(((PointTowerComponentData)tower.Kind).OccupyingTribeId != order.TribeId, UserErrorType.MoveError);
        PointTowers.Claim(order.Field, tower, order.Id, order.TribeId);
    }
}
