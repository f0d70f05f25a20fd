namespace Game;

/// <summary>The second page: all events as bars over the days, from the day before yesterday on.</summary>
public partial class Event_Schedule_Popup
{
    const int PastDays = 2;

    RecyclingList _scheduleScroll = null!;
    Label[] _scheduleDOWTexts = [];

    Entry EntryAt(int index) => index < _mainScheduleData.Count ? _mainScheduleData[index] : _subScheduleData[index - _mainScheduleData.Count];

    void SetSchedulePage()
    {
        _scheduleDOWTexts = [.. Part("ScheduleDOW").GetAllInChildren<Label>(inactive: true)];
        _scheduleScroll = GetObject(Pages.PageSchedule).GetInChildren<RecyclingList>(inactive: true)!;
        _scheduleScroll.Fill += OnScheduleSlot;
        _scheduleScroll.HeightOf = OnScheduleSlotHeight;
    }

    void OnScheduleSlot(int index, SceneObject row) => row.Get<UI_EventSchedule>()!.Init(EntryAt(index).Look, EntryAt(index).Event);

    float OnScheduleSlotHeight(int index) => UI_EventSchedule.HeightOf(EntryAt(index).Event);

    void ShowSchedulePage()
    {
        var first = TimeManager.Instance.GetToday().AddDays(-PastDays);
        foreach (var (i, text) in _scheduleDOWTexts.Index()) TextUtils.ShowDay(text, first.AddDays(i).DayOfWeek);
        _scheduleScroll.Init(_mainScheduleData.Count + _subScheduleData.Count);
    }
}
