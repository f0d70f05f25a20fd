namespace Game;

/// <summary>How an event shows itself on the way to it.</summary>
public class EventScheduleData : IEventAsset
{
    public EventType EventType { get; init; }
    public int EventTheme { get; init; }
    public bool IsMain { get; init; }
    public Sprite? MainSprite { get; init; }

    /// <summary>Wide and low, for the banner of the HUDs.</summary>
    public Sprite? BannerSprite { get; init; }
    public Sprite? MainIcon { get; init; }
    public Sprite? BalloonIcon { get; init; }

    static EventScheduleData() => DesignAssets.Register<EventScheduleData>("event-schedules", e => $"Schedule_{e.EventType}_{e.EventTheme}");
}
