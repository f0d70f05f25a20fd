namespace Game;

/// <summary>Rules of the "event_schedule" sheet.</summary>
static class ScheduleCheck
{
    public static void Run(DataRepository data, Faults faults)
    {
        var schedule = data.EventScheduleData;
        foreach (var (index, e) in schedule.EventSchedules.Index())
        {
            var key = $"{nameof(schedule.EventSchedules)}[{index}]";
            faults.Require(e.StartDate <= e.EndDate && e.EndDate <= e.ValidDate, key, "must start, end and expire in this order");
            faults.Require(e.PeriodWeek is null or >= 1, key, "PeriodWeek must be at least 1");
            faults.Require(e.Id == Event.CreateId(e.StartDate, e.Type, e.Theme), key, $"Id must be {Event.CreateId(e.StartDate, e.Type, e.Theme)}");
            foreach (var theme in (e.MonthThemes ?? []).Prepend(e.Theme).Distinct())
                faults.Require(data.EventData.EventMetaData.GetValueOrDefault(e.Type)?.ContainsKey(theme) == true, key,
                    $"{e.Type} {theme} has no entry in EventMetaData");
            faults.Require(e.MonthThemes is null or { Count: 12 }, key, "MonthThemes needs every month");
        }
        foreach (var pair in schedule.AutoScheduleEvents)
            faults.Require(schedule.EventSchedules.Exists(e => e.Type == pair.Type && e.Theme == pair.Theme && e.IsRepeating),
                $"{nameof(schedule.AutoScheduleEvents)}: {pair.Type} {pair.Theme}", "has no event with PeriodWeek to repeat");
    }
}
