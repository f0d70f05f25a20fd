namespace Server;

/// <summary>Taking and giving up ground, and calling mates to it.</summary>
public static class LandCommands
{
    public static void AddTo(Commands.Table commands)
    {
        commands.Add<OccupyCommandWrapper>((order, wrapper) => Occupy(order, Order.Need(wrapper.Command).Position));
        commands.Add<NeutralizationCommandWrapper>((order, wrapper) => GiveUp(order, Order.Need(wrapper.Command).Position));
        commands.Add<PingCommandWrapper>((order, wrapper) => Ping(order, Order.Need(wrapper.Command)));
    }

    static void Occupy(Order order, TilePosition place)
    {
        var field = order.Field;
        order.NeedBuilder();
        order.NeedOwnGroupAt(place);
        Order.Need(field[place].IsBuildable() && !field[place].IsOccupied, UserErrorType.MoveError);
        Order.Need(field.BuildingAt(place) is null or { Structure: not null } && !order.HasHostileNear(place), UserErrorType.MoveError);
        Order.Need(place.Neighbours().Any(beside => field[beside].OccupyingTribeID == order.TribeId), UserErrorType.NotOccupiedTile);
        Order.Need(Land.Of(field, order.TribeId).Count < Order.Rules.MaxTile && Land.CountFree(field) > Order.Rules.FieldMinEmptyTile,
            UserErrorType.OccupyTileLimitExceeded);
        Land.SetHolder(field, place, order.TribeId);
    }

    static void GiveUp(Order order, TilePosition place)
    {
        order.NeedBuilder();
        Order.Need(place.IsOnField && order.Field[place].OccupyingTribeID == order.TribeId && order.Field.BuildingAt(place)?.Structure is null,
            UserErrorType.MoveError);
        Land.SetHolder(order.Field, place, "");
    }

    static void Ping(Order order, PingCommand command)
    {
        Order.Need(order.Tribe is not null, UserErrorType.PermissionDenied);
        if (!command.TilePos.IsOnField) return;
        if (!order.Field.Pings.TryGetValue(order.Id, out var pings)) order.Field.Pings[order.Id] = pings = [];
        pings.RemoveAll(at => at.AddSeconds(TribeRules.PingSeconds) <= order.Now);
        if (pings.Count >= TribeRules.MostPings) return;
        pings.Add(order.Now);
        order.Field.Say(new PingMessage { Position = command.TilePos, PingType = command.PingType }, order.TribeId);
        if (command.PingType is PingType.Move or PingType.Attack) PlayedLife.Answer(order.Field, order.TribeId, command.TilePos);
    }
}
