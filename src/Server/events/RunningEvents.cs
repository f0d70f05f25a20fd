namespace Server;

/// <summary>The event that a request is about, and what the player has done in it.</summary>
public static class RunningEvents
{
    /// <summary>Also one that has ended and still pays out. Its record goes into the reply.</summary>
    public static (Event Event, T Record) OpenEvent<T>(this Call call) where T : class => call.OpenEvent<T>(call.Body.Int("eventId"));

    public static (Event Event, T Record) OpenEvent<T>(this Call call, int id) where T : class
    {
        if (DataRepository.Event.GetEvent(id) is not { } named || !named.IsValid()) throw Refusal.Over($"event {id} is not on");
        if (call.Notes.Events.GetUserEvent(named.Type) is not T record) throw Refusal.Wrong($"event {id} has none of that");
        EventOperations.Send(call, [named.Type]);
        return (named, record);
    }
}
