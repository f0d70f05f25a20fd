namespace Game;

/// <summary>The currency of an event.</summary>
public class EventItem : Item
{
    public EventType EventType { get; set; }
}
