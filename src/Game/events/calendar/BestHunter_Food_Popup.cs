namespace Game;

/// <summary>More food from hunts, while the best hunter is sought.</summary>
public class BestHunter_Food_Popup : EventFeverOffer
{
    protected override EventType Event => EventType.BestHunter;
    protected override Define.FeverType Fever => Define.FeverType.EventFood;
    protected override string Product => "zorvik_event_besthunter_food_fever";
    protected override string Format => "F0";
    protected override float Share => Gauge;

    /// <summary>Half for the player's own boost, half for that of the event.</summary>
    public static float Gauge => Halves(Me.Fever.IsFever(Define.FeverType.Food), Me.Fever.IsEventFever(EventType.BestHunter, Define.FeverType.EventFood));
}
