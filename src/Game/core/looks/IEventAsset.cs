namespace Game;

/// <summary>An asset that belongs to one kind of event, in one of its themes.</summary>
public interface IEventAsset
{
    EventType EventType { get; }
    int EventTheme { get; }
}
