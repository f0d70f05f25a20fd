namespace Server;

/// <summary>What tribes build, use, mend and tear down, and what they make.</summary>
public static class StructureCommands
{
    /// <summary>Their price is paid at once. The others come out of the workshop first.</summary>
    static readonly TribeStructureType[] _onlyOnce = [TribeStructureType.StructureNoticeBoard, TribeStructureType.StructureScarecrow];

    public static void AddTo(Commands.Table commands)
    {
        commands.Add<BuildCommandWrapper>((order, wrapper) => Build(order, Order.Need(wrapper.Command)));
        commands.Add<DemolitionCommandWrapper>((order, wrapper) => Demolish(order, Order.Need(wrapper.Command).TargetEntityId));
        commands.Add<RepairCommandWrapper>((order, wrapper) => Repair(order, Order.Need(wrapper.Command).TargetEntityId));
        commands.Add<CraftingCommandWrapper>((order, wrapper) => Craft(order, Order.Need(wrapper.Command)));
        commands.Add<CancelCraftingCommandWrapper>((order, wrapper) => Cancel(order, Order.Need(wrapper.Command)));
        commands.Add<ChargeAmmoCommandWrapper>((order, wrapper) => Charge(order, Order.Need(wrapper.Command)));
        commands.Add<NoticeBoardCommandWrapper>((order, wrapper) => Write(order, Order.Need(wrapper.Command)));
        commands.Add<ScheduleScarecrowCommandWrapper>((order, wrapper) => Schedule(order, Order.Need(wrapper.Command)));
    }

    /// <summary>A structure of the player's own tribe.</summary>
    static Thing? FindOwn(Order order, int id) =>
        order.Field.Find(id) is { Structure: not null, Kind: not PlayerBaseComponentData } found && order.TribeId != "" && found.Tribe == order.TribeId
            ? found
            : null;

    // --- Building

    static void Build(Order order, BuildCommand command)
    {
        if (command.BuildType == TribeStructureType.StructureWarehouse) Settle(order, command.Position);
        else Add(order, command.BuildType, command.Position);
    }

    static void Settle(Order order, TilePosition place)
    {
        var field = order.Field;
        order.NeedOfficer();
        Order.Need(order.Map.FindWarehouse(order.TribeId) is null, UserErrorType.WarehouseExists);
        Order.Need(place.IsOnField && field[place].IsBuildable() && !field[place].IsOccupied, UserErrorType.MoveError);
        Order.Need(field.BuildingAt(place) is null && !order.HasHostileNear(place), UserErrorType.MoveError);
        Order.Need(field.GroupsAt(place).Any(group => group.IsStanding && group.Owner == order.Id), UserErrorType.MoveError);
        // The ground comes first, or the warehouse would burn.
        Land.SetHolder(field, place, order.TribeId);
        var warehouse = Structures.Build(field, TribeStructureType.StructureWarehouse, order.Id, order.TribeId, place);
        Land.Show(field, warehouse);
        new FieldReport(field, FieldInboxType.Tribe_Structure_Build).At("", place).SendToTribe(order.TribeId);
    }

    static void Add(Order order, TribeStructureType type, TilePosition place)
    {
        var (field, item) = (order.Field, (TribeItemType)type);
        order.NeedBuilder();
        Order.Need(place.IsOnField && field[place].OccupyingTribeID == order.TribeId, UserErrorType.MoveError);
        Order.Need(field.BuildingAt(place) is null && !order.HasHostileNear(place), UserErrorType.MoveError);
        var isSecond = _onlyOnce.Contains(type) && field.Things.Any(thing => thing.StructureType == type && thing.Tribe == order.TribeId);
        Order.Need(Structures.Kinds.ContainsKey(type) && !isSecond, UserErrorType.MoveError);
        order.Pay(_onlyOnce.Contains(type) ? Order.Rules.CraftTable[item].Materials : new() { [item] = 1 });
        Structures.Build(field, type, order.Id, order.TribeId, place);
    }

    static void Demolish(Order order, int id)
    {
        var structure = Order.Need(order.Field.Find(id) is { Structure: not null, Kind: not PlayerBaseComponentData } found ? found : null);
        Order.Need(FindOwn(order, id), UserErrorType.PermissionDenied);
        if (structure.Kind is WarehouseComponentData) order.NeedMaster();
        else if (structure.Kind is ScarecrowComponentData) order.NeedOfficer();
        else order.NeedBuilder();
        // A warehouse that is coming down may be kept also while somebody attacks it.
        var isComingDown = structure.Kind is WarehouseComponentData { KillSwitchStartTime: not null };
        var isQuiet = structure.Structure!.LastHitTime + Order.Rules.StructureDemolitionTime <= order.Now;
        Order.Need(isComingDown || isQuiet, UserErrorType.BurstCallCooldown);
        if (structure.Kind is WarehouseComponentData)
        {
            Warehouses.Countdown(order.Field, structure);
            return;
        }
        new FieldReport(order.Field, FieldInboxType.Tribe_Structure_Demolish).At("Demolish.", structure.Place)
            .With("Demolish.Structure.Type", (int)structure.StructureType)
            .With("Demolisher.User.Level", order.Player.Record.BestLevel).With("Demolisher.User.Name", order.Player.UserName).SendToTribe(order.TribeId);
        Catapults.Unload(order.Field, structure);
        Structures.Remove(order.Field, structure);
    }

    static void Repair(Order order, int id)
    {
        order.NeedBuilder();
        var structure = Order.Need(FindOwn(order, id));
        Order.Need(structure.Hp < structure.MostHp, UserErrorType.MoveError);
        Order.Need(structure.Structure!.LastHitTime + Order.Rules.StructureRepairTime <= order.Now, UserErrorType.BurstCallCooldown);
        order.Pay(Repairs.GetCost(Order.Rules, (TribeItemType)structure.StructureType, structure.Hp, structure.MostHp));
        Structures.Mend(order.Field, structure);
        new FieldReport(order.Field, FieldInboxType.Tribe_Structure_Repaired).At("", structure.Place).SendToTribe(order.TribeId);
    }

    // --- Making

    static (Field Field, Thing Warehouse) NeedWarehouse(Order order) =>
        order.Map.FindWarehouse(order.TribeId) ?? throw new CommandRefusal(UserErrorType.NotFoundData);

    static void Craft(Order order, CraftingCommand command)
    {
        order.NeedCrafter();
        var (field, warehouse) = NeedWarehouse(order);
        var line = Order.Need(((WarehouseComponentData)warehouse.Kind).Craft!.GetValueOrDefault(command.QueueId));
        var recipe = Order.Need(command.ItemType == TribeItemType.StructureWarehouse ? null : Order.Rules.CraftTable.GetValueOrDefault(command.ItemType));
        // A fast hand taps once more before the game knows that the line is full, and reads it with the next tap.
        if (line.Count >= Order.Rules.CraftMaxQueue) return;
        order.Pay(recipe.Materials);
        CraftLines.Add(field, warehouse, command.QueueId, command.ItemType, order.Now);
    }

    static void Cancel(Order order, CancelCraftingCommand command)
    {
        order.NeedCrafter();
        var (field, warehouse) = NeedWarehouse(order);
        var line = Order.Need(((WarehouseComponentData)warehouse.Kind).Craft!.GetValueOrDefault(command.QueueId));
        var piece = Order.Need(line.ElementAtOrDefault(command.QueueIndex));
        order.PayBack(Order.Rules.CraftTable[piece.ItemType].Materials);
        CraftLines.Cancel(field, warehouse, command.QueueId, command.QueueIndex, order.Now);
    }

    // --- Using

    static void Charge(Order order, ChargeAmmoCommand command)
    {
        order.NeedCrafter();
        var structure = Order.Need(FindOwn(order, command.TargetEntityId) is { Kind: CatapultComponentData or AmmoDistributorComponentData } found
            ? found
            : null);
        var stock = Enum.GetValues<TribeAmmoType>().ToDictionary(type => type, type => order.Tribe!.Data.Inventory.GetValueOrDefault((TribeItemType)type));
        Catapults.Load(order.Field, structure, (command.ChargeAmmo ?? []).Where(ammo => stock.ContainsKey(ammo.Key)).ToDictionary(), stock);
        foreach (var (type, left) in stock)
            if (order.Tribe!.Data.Inventory.ContainsKey((TribeItemType)type)) order.Tribe.Data.Inventory[(TribeItemType)type] = left;
    }

    static void Write(Order order, NoticeBoardCommand command)
    {
        order.NeedOfficer();
        var board = Order.Need(FindOwn(order, command.TargetEntityId) is { Kind: NoticeBoardComponentData } found ? found : null);
        var data = (NoticeBoardComponentData)board.Kind;
        data.Content = (command.Content ?? "").Cut(TribeRules.LongestNotice);
        order.Field.Say(new NoticeBoardUpdateMessage { NoticeBoardData = data });
        order.Field.Changes.Keep(board);
    }

    static void Schedule(Order order, ScheduleScarecrowCommand command)
    {
        order.NeedOfficer();
        var scarecrow = Order.Need(FindOwn(order, command.TargetEntityId) is { Kind: ScarecrowComponentData } found ? found : null);
        var data = (ScarecrowComponentData)scarecrow.Kind;
        Order.Need(!data.IsActive, UserErrorType.ScarecrowAlreadyActive);
        if (command.StartTime is { } time)
        {
            Order.Need(data.StartTime is null, UserErrorType.ScarecrowAlreadyScheduled);
            Order.Need(time >= order.Now && time >= data.CooldownEndTime, UserErrorType.InvalidTime);
        }
        Scarecrows.Book(order.Field, scarecrow, command.StartTime);
    }
}
