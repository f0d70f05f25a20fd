using Game;

namespace Data.Tests;

public sealed class TimeManagerTests : IDisposable
{
    readonly TestClock _clock = new();

    public void Dispose() => _clock.Dispose();

    [Fact]
    public void The_calendar_follows_the_server_and_not_the_device()
    {
        _clock.Set("2026-12-22T10:10:00Z");
        TimeManager.Instance.Synchronization("Tue, 22 Dec 2026 10:00:00 GMT");
        _clock.Advance(TimeSpan.FromMinutes(5));

        Assert.Equal(DateTimeOffset.Parse("2026-12-22T10:05:00Z"), TimeManager.CurrentTime);
        Assert.Equal(TimeSpan.Zero, TimeManager.CurrentTime.Offset);
    }

    [Theory]
    [InlineData("2026-12-27T23:00:00Z", "01:00:00", "01:00:00", "4.01:00:00")]     // a Sunday
    [InlineData("2026-12-28T00:30:00Z", "23:30:00", "6.23:30:00", "3.23:30:00")]   // a Monday has a whole week
    [InlineData("2027-01-31T10:00:00Z", "14:00:00", "14:00:00", "14:00:00")]
    [InlineData("2026-12-31T23:59:59Z", "00:00:01", "3.00:00:01", "00:00:01")]
    public void Days_weeks_and_months_end_at_midnight(string now, string day, string week, string month)
    {
        _clock.Set(now);
        Assert.Equal(TimeSpan.Parse(day).Ticks, TimeManager.Instance.GetTomorrowRemain());
        Assert.Equal(TimeSpan.Parse(week).Ticks, TimeManager.Instance.GetNextWeekRemain());
        Assert.Equal(TimeSpan.Parse(month).Ticks, TimeManager.Instance.GetNextMonthRemain());
    }
}
