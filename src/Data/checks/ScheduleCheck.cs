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
            faults.Require(data.EventData.EventMetaData.GetValueOrDefault(e.Type)?.ContainsKey(e.Theme) == true,
                key, $"{e.Type} {e.Theme} has no entry in EventMetaData");
        }
        foreach (var pair in schedule.AutoScheduleEvents)
            faults.Require(schedule.EventSchedules.Exists(e => e.Type == pair.Type && e.Theme == pair.Theme && e.IsRepeating),
                $"{nameof(schedule.AutoScheduleEvents)}: {pair.Type} {pair.Theme}", "has no event with PeriodWeek to repeat");
    }
}
