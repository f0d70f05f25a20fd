namespace Game;

/// <summary>Says whether an event is coming, on or paying out, and how long that lasts.</summary>
public class UI_EventPhaseTag : Component
{
    Event? _eventData;
    EventScheduleData? _eventScheduleData;

    /// <summary>Counts down.</summary>
    [FromTemplate] bool _isTimeRefresh;

    /// <summary>The kind of event that it finds by itself whenever it comes into view.</summary>
    [FromTemplate] EventType _autoEventType;

    /// <summary>Before, during and after it.</summary>
    [FromTemplate] Sprite[] _mainPhaseSpr = [], _subPhaseSpr = [];

    bool _isAutoData => _autoEventType != EventType.None;

    public Label Text { get; set; } = null!;

    /// <summary>Its parent comes and goes with it.</summary>
    public Label? TimeText { get; set; }

    protected override void OnEnable()
    {
        if (_isAutoData) Init(DataRepository.Event.GetEventInValid(_autoEventType));
    }

    public void Init(int eventId) => Init(DataRepository.Event.GetEvent(eventId));

    public void Init(Event? eventData)
    {
        (_eventData, _eventScheduleData) = (eventData, Pictures.GetEventSchedule(eventData));
        Refresh();
        if (_isTimeRefresh) this.SetListener(GameObserverType.Game.TIMER, Refresh);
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
        var pictures = _eventScheduleData?.IsMain == true ? _mainPhaseSpr : _subPhaseSpr;
        if (place >= 0 && place < pictures.Length) Get<Image>()!.Sprite = pictures[place];
        Text.Say($"event_schedule_phase_{key}");
        TimeText?.Object.Parent!.Active = _isTimeRefresh && shown.Phase != EventPhase.Coming;
        TimeText?.Text = end is { } date ? TextUtils.GetRemainFormat(date - TimeManager.CurrentTime) : "";
    }
}
