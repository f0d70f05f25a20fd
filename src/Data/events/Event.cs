using System.Globalization;
using Newtonsoft.Json;

namespace Game;

/// <summary>Where the present lies, seen from an event.</summary>
[Flags]
public enum EventPhase
{
    /// <summary>All is over.</summary>
    Invalid = 0,

    /// <summary>It starts within a fortnight.</summary>
    Before = 1,
    OnGoing = 2,

    /// <summary>Results and rewards can still be claimed.</summary>
    After = 4,

    /// <summary>It starts later than in a fortnight.</summary>
    Coming = 8,
}

/// <summary>One event with its dates.</summary>
public class Event
{
    /// <summary>The last two digits of a number.</summary>
    const int Themes = 100;

    static readonly TimeSpan Preview = TimeSpan.FromDays(3);
    static readonly TimeSpan Announcement = TimeSpan.FromDays(14);

    public int Id { get; set; }
    public EventType Type { get; set; }

    /// <summary>The variant: which boss, which board, which season.</summary>
    public int Theme { get; set; }

    /// <summary>Of an event that returns in other clothes: the theme for each month in which it may begin, from January.</summary>
    public List<int>? MonthThemes { get; set; }

    public DateTimeOffset StartDate { get; set; }

    /// <summary>The first moment after the playing phase.</summary>
    public DateTimeOffset EndDate { get; set; }

    /// <summary>The first moment at which nothing can be claimed any more.</summary>
    public DateTimeOffset ValidDate { get; set; }

    /// <summary>Weeks from one start to the next; absent for an event that does not return.</summary>
    public int? PeriodWeek { get; set; }

    [JsonIgnore]
    public EventMetaData MetaData => DataRepository.Event.EventMetaData[Type][Theme];

    [JsonIgnore]
    public EventPhase Phase
    {
        get
        {
            var now = TimeManager.CurrentTime;
            return now < StartDate - Announcement ? EventPhase.Coming
                : now < StartDate ? EventPhase.Before
                : now < EndDate ? EventPhase.OnGoing
                : now < ValidDate ? EventPhase.After
                : EventPhase.Invalid;
        }
    }

    [JsonIgnore]
    public bool IsRepeating => PeriodWeek > 0;

    public bool IsValid() => IsWithin(StartDate, ValidDate);

    public bool IsOngoing() => IsWithin(StartDate, EndDate);

    /// <summary>Running or still to come.</summary>
    public bool IsReady() => TimeManager.CurrentTime < ValidDate;

    public bool IsPreviewWithValid() => IsWithin(StartDate - Preview, ValidDate);

    public bool IsPreviewWithOngoing() => IsWithin(StartDate - Preview, EndDate);

    /// <summary>The next time that this event comes round.</summary>
    public Event? CreateNextEvent() => IsRepeating ? MoveOn(1) : null;

    /// <summary>This event when it still matters, or else the first return of it that does.</summary>
    public Event GetCurrent()
    {
        if (IsReady() || !IsRepeating) return this;
        var period = TimeSpan.FromDays(7 * PeriodWeek!.Value);
        return MoveOn((int)((TimeManager.CurrentTime - ValidDate) / period) + 1);
    }

    Event MoveOn(int periods)
    {
        var days = 7 * PeriodWeek!.Value * periods;
        var start = StartDate.AddDays(days);
        var theme = MonthThemes?[start.Month - 1] ?? Theme;
        return new()
        {
            Id = CreateId(start, Type, theme),
            Type = Type,
            Theme = theme,
            MonthThemes = MonthThemes,
            PeriodWeek = PeriodWeek,
            StartDate = start,
            EndDate = EndDate.AddDays(days),
            ValidDate = ValidDate.AddDays(days),
        };
    }

    /// <summary>Year, week, kind and theme, read as one number: server and client count it alike.</summary>
    public static int CreateId(DateTimeOffset start, EventType type, int theme) =>
        int.Parse(
            $"{ISOWeek.GetYear(start.DateTime):0000}{ISOWeek.GetWeekOfYear(start.DateTime):00}{(int)type:00}{theme:00}",
            CultureInfo.InvariantCulture);

    /// <summary>Whether a number means this one, in whatever clothes: an update may change them while it runs.</summary>
    public bool IsNamedBy(int id) => id / Themes == Id / Themes;

    static bool IsWithin(DateTimeOffset from, DateTimeOffset until)
    {
        var now = TimeManager.CurrentTime;
        return from <= now && now < until;
    }
}
