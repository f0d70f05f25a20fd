namespace Game;

/// <summary>More food from hunts, while the best hunter is sought.</summary>
public class BestHunter_Food_Popup : EventFeverOffer
{
    protected override EventType Event => EventType.BestHunter;
    protected override Define.FeverType Fever => Define.FeverType.EventFood;
    protected override string Product => "zorvik_event_besthunter_food_fever";
    protected override string Format => "F0";
    protected override (bool Left, bool Right) Halves => Boosts;

    /// <summary>The player's own, and that of the event.</summary>
    public static (bool, bool) Boosts => (Me.Fever.IsFever(Define.FeverType.Food), Me.Fever.IsEventFever(EventType.BestHunter, Define.FeverType.EventFood));
}
