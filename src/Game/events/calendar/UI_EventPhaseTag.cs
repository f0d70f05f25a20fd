namespace Game;

/// <summary>Says whether an event is coming, on or paying out, and how long that lasts.</summary>
public class UI_EventPhaseTag : Component
{
    Event? _eventData;
    EventScheduleData? _eventScheduleData;

    /// <summary>Counts down.</summary>
    public bool IsTimeRefresh { get; set; }

    /// <summary>Finds the event of this kind by itself whenever it comes into view.</summary>
    public EventType AutoEventType { get; set; }

    // Before, during and after it.
    public Sprite[] MainPhaseSpr { get; set; } = [];
    public Sprite[] SubPhaseSpr { get; set; } = [];

    public Label Text { get; set; } = null!;

    /// <summary>Its parent comes and goes with it.</summary>
    public Label? TimeText { get; set; }

    protected override void OnEnable()
    {
        if (AutoEventType != EventType.None) Init(DataRepository.Event.GetEventInValid(AutoEventType));
    }

    public void Init(int eventId) => Init(DataRepository.Event.GetEvent(eventId));

    public void Init(Event? eventData)
    {
        (_eventData, _eventScheduleData) = (eventData, Pictures.GetEventSchedule(eventData));
        Refresh();
        if (IsTimeRefresh) this.SetListener(GameObserverType.Game.TIMER, Refresh);
    }

    public void Refresh()
    {
        if (_eventData is not { } shown) return;
        var (place, key, end) = shown.Phase switch
        {
            EventPhase.After => (2, "reward", shown.ValidDate),
            EventPhase.OnGoing => (1, "ongoing", shown.EndDate),
            EventPhase.Before => (0, "coming", (DateTimeOffset?)shown.StartDate),
            _ => (-1, "coming", null),
        };
        var pictures = _eventScheduleData?.IsMain == true ? MainPhaseSpr : SubPhaseSpr;
        if (place >= 0 && place < pictures.Length) Get<Image>()!.Sprite = pictures[place];
        Text.Say($"event_schedule_phase_{key}");
        TimeText?.Object.Parent!.Active = IsTimeRefresh && shown.Phase != EventPhase.Coming;
        TimeText?.Text = end is { } date ? TextUtils.GetRemainFormat(date - TimeManager.CurrentTime) : "";
    }
}
