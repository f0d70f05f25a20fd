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

    /// <summary>What its text keys have in common.</summary>
    public string LanguageKey { get; init; } = "";
    public Sprite? MainIcon { get; init; }

    /// <summary>Of its rewards.</summary>
    public Sprite? SubIcon { get; init; }
    public Sprite? BalloonIcon { get; init; }
    public bool MainItemHide { get; init; }
    public Define.ItemType MainItem { get; init; }
    public Define.EggType MainItemEggType { get; init; }
    public Sprite? InfoSprite { get; init; }
    public List<InfoData> Infos { get; init; } = [];

    public string NameKey => $"event_schedule_name_{LanguageKey}";
    public string NameSubKey => $"event_schedule_sub_{LanguageKey}";
    public string DescKey => $"event_schedule_desc_{LanguageKey}";

    /// <summary>The best of what it gives.</summary>
    public Item RewardItem => MainItem == Define.ItemType.Egg ? new EggItem(MainItemEggType) : new Item(MainItem, 1);

    static EventScheduleData() => DesignAssets.Register<EventScheduleData>("event-schedules", e => $"Schedule_{e.EventType}_{e.EventTheme}");
}

/// <summary>One thing that awaits the player in an event.</summary>
public class InfoData
{
    public Sprite? InfoIcon { get; init; }
    public string TextKey { get; init; } = "";
}
