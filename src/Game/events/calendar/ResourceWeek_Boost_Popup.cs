namespace Game;

/// <summary>More loot, in the week of resources.</summary>
public class ResourceWeek_Boost_Popup : EventFeverOffer
{
    protected override EventType Event => EventType.ResourceWeek;
    protected override Define.FeverType Fever => Define.FeverType.EventResource;
    protected override string Product => "zorvik_event_resourceboost_fever";
    protected override string Format => "F1";
    protected override (bool Left, bool Right) Halves => Boosts;

    /// <summary>The week itself, and its boost.</summary>
    public static (bool, bool) Boosts =>
        (DataRepository.Event.IsOngoing(EventType.ResourceWeek), Me.Fever.IsEventFever(EventType.ResourceWeek, Define.FeverType.EventResource));
}
