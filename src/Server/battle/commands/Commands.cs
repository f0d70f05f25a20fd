namespace Server;

/// <summary>Everything that players can order on the tribe map. A new group of commands is one line here.</summary>
public static class Commands
{
    static readonly Dictionary<Type, Action<Order, CommandUnion>> _all = [];

    static Commands()
    {
        GroupCommands.AddTo(new());
        BaseCommands.AddTo(new());
        LandCommands.AddTo(new());
        StructureCommands.AddTo(new());
    }

    /// <summary>Where groups of commands put themselves.</summary>
    public readonly struct Table
    {
        public void Add<T>(Action<Order, T> act) where T : CommandUnion => _all[typeof(T)] = (order, command) => act(order, (T)command);
    }

    /// <summary>Ends with <see cref="CommandRefusal"/> before anything has changed, or carries it out whole.</summary>
    public static void Do(Order order, CommandUnion command)
    {
        if (_all.TryGetValue(command.GetType(), out var act)) act(order, command);
    }
}
