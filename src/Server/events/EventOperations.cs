namespace Server;

/// <summary>What a player is told about events.</summary>
public static class EventOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["event/userevent-get"] = SendAll;
    }

    /// <summary>The client keeps what it has of events that are over.</summary>
    public static void SendAll(Call call) => call.Send("userEvent", Records(call, DataRepository.Event.GetEventsInValid().Select(running => running.Type)));

    static Dictionary<string, BaseUserEvent?> Records(Call call, IEnumerable<EventType> types) =>
        types.Where(type => call.Notes.Events.GetUserEvent(type) is not null).Distinct().ToDictionary(NameOf, call.Notes.Events.GetUserEvent);

    /// <summary>Tells the client what has changed in these events.</summary>
    public static void Send(Call call, IReadOnlyCollection<EventType> changed)
    {
        if (changed.Count > 0) call.Send("userEvent", Records(call, changed));
    }

    static string NameOf(EventType type) => type == EventType.MBR ? nameof(UserEvent.MbrEvent) : type.ToString();
}
