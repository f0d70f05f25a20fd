namespace Game;

/// <summary>The currency of an event.</summary>
public class EventItem : Item
{
    public EventItem() { }

    public EventItem(Define.ItemType itemType, int amount, EventType eventType) : base(itemType, amount) => EventType = eventType;

    public EventType EventType { get; set; }

    public override bool IsLike(Item entry) => base.IsLike(entry) && entry is EventItem coin && coin.EventType == EventType;
}
