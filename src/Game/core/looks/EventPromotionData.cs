namespace Game;

public enum PromotionType { Phase = 0, Select = 1 }

/// <summary>An offer that comes with an event.</summary>
public class EventPromotionData : IEventAsset
{
    public EventType EventType { get; init; }
    public int EventTheme { get; init; }
    public PromotionType Type { get; init; }
    public string LastIapKey { get; init; } = "";
    public List<string> SelectIapKeys { get; init; } = [];
    public Sprite? PromotionIcon { get; init; }
    public int DayLength { get; init; }

    /// <summary>The template of its popup.</summary>
    public string Popup { get; init; } = "";

    /// <summary>The player has bought what it offers.</summary>
    public bool IsTaken(BaseUserEvent? record) =>
        record != null && (Type == PromotionType.Phase ? [LastIapKey] : SelectIapKeys).Exists(key => record.GetIAPPurchaseCount(key) > 0);

    static EventPromotionData() => DesignAssets.Register<EventPromotionData>("event-promotions", e => $"Promotion_{e.EventType}_{e.EventTheme}");
}
