using Game;

namespace Data.Tests;

public sealed class EventScheduleTests : IDisposable
{
    readonly TestClock _clock = new();
    readonly List<string> _errors = [];
    readonly Action<string> _log = DataLog.Error;
    readonly EventRepositoryScheduleData _schedule = new();

    public EventScheduleTests()
    {
        DataRepository.Use(new() { EventScheduleData = _schedule });
        DataLog.Error = _errors.Add;
    }

    public void Dispose()
    {
        _clock.Dispose();
        DataLog.Error = _log;
    }

    static Event Create(EventType type, string start, int days, int? period, int theme = 1)
    {
        var from = DateTimeOffset.Parse(start);
        return new()
        {
            Id = 7, Type = type, Theme = theme, PeriodWeek = period,
            StartDate = from, EndDate = from.AddDays(days), ValidDate = from.AddDays(days),
        };
    }

    [Theory]
    [InlineData("2024-05-17T09:59:59Z", EventPhase.Coming, false, false, false, true)]
    [InlineData("2024-05-17T10:00:00Z", EventPhase.Before, false, false, false, true)]
    [InlineData("2024-05-28T10:00:00Z", EventPhase.Before, false, false, true, true)]
    [InlineData("2024-05-31T10:00:00Z", EventPhase.OnGoing, true, true, true, true)]
    [InlineData("2024-05-31T12:00:00Z", EventPhase.After, true, false, true, true)]
    [InlineData("2024-05-31T13:00:00Z", EventPhase.Invalid, false, false, false, false)]
    public void An_event_is_announced_played_paid_out_and_over(string now, EventPhase phase, bool valid, bool ongoing, bool preview, bool ready)
    {
        var e = new Event
        {
            StartDate = DateTimeOffset.Parse("2024-05-31T10:00:00Z"),
            EndDate = DateTimeOffset.Parse("2024-05-31T14:00:00+02:00"),
            ValidDate = DateTimeOffset.Parse("2024-05-31T13:00:00Z"),
        };
        _clock.Set(now);
        Assert.Equal((phase, valid, ongoing, preview, ready), (e.Phase, e.IsValid(), e.IsOngoing(), e.IsPreviewWithValid(), e.IsReady()));
    }

    [Theory]
    [InlineData("2024-01-01T00:00:00Z", 7, 1, "2024-01-31T12:00:00Z", "2024-01-29T00:00:00Z", 2024050301)]
    [InlineData("2024-01-01T00:00:00Z", 7, 2, "2024-01-23T00:00:00Z", "2024-01-29T00:00:00Z", 2024050301)]
    [InlineData("2024-12-16T00:00:00Z", 7, 2, "2024-12-30T00:00:00Z", "2024-12-30T00:00:00Z", 2025010301)]   // a Monday in the next year's first week
    [InlineData("2024-01-01T00:00:00Z", 7, 1, "2024-01-07T23:59:59Z", "2024-01-01T00:00:00Z", 7)]            // the first time is still running
    public void A_repeating_event_comes_back(string start, int days, int period, string now, string expected, int id)
    {
        _schedule.EventSchedules.Add(Create(EventType.BoardReward, start, days, period));
        _schedule.AutoScheduleEvents.Add(new(EventType.BoardReward, 1));
        _clock.Set(now);

        var e = DataRepository.Event.GetEvent(EventType.BoardReward)!;

        Assert.Equal((DateTimeOffset.Parse(expected), id), (e.StartDate, e.Id));
        Assert.Equal(days, (e.ValidDate - e.StartDate).TotalDays);
    }

    /// <summary>The dress belongs to the month in which the event begins, and what looks back finds it too.</summary>
    [Theory]
    [InlineData("2027-06-22T00:00:00Z", 8)]
    [InlineData("2027-07-20T00:00:00Z", 6)]
    [InlineData("2027-10-12T00:00:00Z", 7)]
    [InlineData("2027-11-09T00:00:00Z", 8)]
    public void An_event_comes_in_the_clothes_of_the_month(string now, int theme)
    {
        var template = Create(EventType.MBR, "2026-12-07T00:00:00Z", 7, 4, 8);
        template.MonthThemes = [8, 8, 8, 8, 8, 8, 6, 6, 7, 7, 8, 8];
        _schedule.EventSchedules.Add(template);
        _schedule.AutoScheduleEvents.Add(new(EventType.MBR, 8));
        _clock.Set(now);

        var running = Assert.Single(DataRepository.Event.GetEventsInOngoing());
        Assert.Equal((theme, theme), (running.Theme, running.Id % 100));
        Assert.Equal(running.StartDate, _schedule.FindRound(running.Id)?.StartDate);
    }

    [Fact]
    public void A_kind_without_a_pattern_to_repeat_hurts_no_other()
    {
        _clock.Set("2024-02-01T00:00:00Z");
        _schedule.EventSchedules.AddRange(
        [
            Create(EventType.MBR, "2024-01-01T00:00:00Z", 7, period: 0),
            Create(EventType.Adventure, "2024-01-01T00:00:00Z", 7, period: 1),
        ]);
        foreach (var type in new[] { EventType.MBR, EventType.BestHunter, EventType.Adventure }) _schedule.AutoScheduleEvents.Add(new(type, 1));

        Assert.True(DataRepository.Event.IsValid(EventType.Adventure));
        Assert.False(DataRepository.Event.IsValid(EventType.MBR));
        Assert.Equal(["No event schedule found for type MBR and theme 1", "No event schedule found for type BestHunter and theme 1"], _errors);
    }

    [Fact]
    public void A_dated_event_ahead_keeps_its_kind_from_repeating()
    {
        _clock.Set("2024-02-01T00:00:00Z");
        _schedule.EventSchedules.AddRange(
            [Create(EventType.MBR, "2024-01-01T00:00:00Z", 7, period: 1), Create(EventType.MBR, "2024-09-01T00:00:00Z", 7, period: null)]);
        _schedule.AutoScheduleEvents.Add(new(EventType.MBR, 1));

        Assert.Equal(9, DataRepository.Event.GetEvent(EventType.MBR)!.StartDate.Month);
    }

    [Theory]
    [InlineData(0, null)]
    [InlineData(3, 2)]
    [InlineData(7, 4)]
    [InlineData(500, 11)]
    public void A_rank_is_paid_by_the_row_that_it_reaches(int rank, int? row)
    {
        _schedule.EventSchedules.Add(Create(EventType.MBR, "2024-01-01T00:00:00Z", 7, null));
        var ranks = new RankingModuleData { Rewards = [.. new[] { 1, 2, 4, 11 }.Select(first => new EventRankReward { RankMin = first, RankMax = first })] };
        DataRepository.Event.EventMetaData[EventType.MBR] = new() { [1] = new() { RankingData = ranks } };

        Assert.Equal(row, DataRepository.Event.GetRankReward(7, rank)?.RankMin);
        Assert.Null(DataRepository.Event.GetTribeRankReward(7, rank));
    }
}
