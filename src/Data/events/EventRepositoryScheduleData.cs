using System.Collections.Concurrent;

namespace Game;

/// <summary>The "event_schedule" sheet: dated events, and the kinds that return by themselves.</summary>
public class EventRepositoryScheduleData
{
    /// <summary>The server asks from many threads at once.</summary>
    readonly ConcurrentDictionary<EventTypePair, bool> _reported = [];

    public List<Event> EventSchedules { get; set; } = [];
    public List<EventTypePair> AutoScheduleEvents { get; set; } = [];

    /// <summary>The whole calendar as it stands now: first the dated events, then those that returned.</summary>
    public List<Event> GetEventSchedules()
    {
        var events = new List<Event>(EventSchedules);
        foreach (var pair in AutoScheduleEvents)
        {
            if (events.Exists(e => e.Type == pair.Type && e.Theme == pair.Theme && e.IsReady())) continue;
            if (CreateRecursiveEvent(pair.Type, pair.Theme) is { } next) events.Add(next);
        }
        return events;
    }

    /// <summary>Any event by its number, also one that is long over.</summary>
    public Event? FindRound(int id)
    {
        foreach (var first in EventSchedules)
            for (var round = first; round is not null && (round.Id <= id || round.IsNamedBy(id)); round = round.CreateNextEvent())
                if (round.IsNamedBy(id)) return round;
        return null;
    }

    /// <summary>The running or next event of a kind that returns. A kind without a pattern to repeat has none.</summary>
    public Event? CreateRecursiveEvent(EventType type, int theme, Event? e = null)
    {
        e ??= EventSchedules.Find(x => x.Type == type && x.Theme == theme && x.IsValid())
            ?? EventSchedules.Where(x => x.Type == type && x.Theme == theme && x.IsRepeating).OrderBy(x => x.StartDate).LastOrDefault();
        if (e is not null) return e.GetCurrent();

        // The calendar is asked every second; one line in the log is enough.
        if (_reported.TryAdd(new(type, theme), true)) DataLog.Error($"No event schedule found for type {type} and theme {theme}");
        return null;
    }

    public record struct EventTypePair(EventType Type, int Theme);
}
