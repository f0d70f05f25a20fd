using System.Runtime.CompilerServices;
using Game;

namespace Tests;

/// <summary>A device clock moved by hand. While it lives, the game's calendar follows it.</summary>
public sealed class TestClock : TimeProvider, IDisposable
{
    static readonly DateTimeOffset _noon = DateTimeOffset.Parse("2026-12-22T12:00:00Z");

    DateTimeOffset _now = _noon;

    public TestClock()
    {
        TimeManager.Device = this;
        TimeManager.Instance.SetTime(_now);
    }

    /// <summary>Whoever needs no clock of their own begins on the same day too, or tests would fail on some days only.</summary>
    [ModuleInitializer]
    internal static void Begin() => TimeManager.Instance.SetTime(_noon);

    public override DateTimeOffset GetUtcNow() => _now;

    public void Set(string now)
    {
        _now = DateTimeOffset.Parse(now);
        TimeManager.Instance.SetTime(_now);
    }

    /// <summary>Timers don't ring by themselves.</summary>
    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        base.CreateTimer(callback, state, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);

    public void Advance(TimeSpan time) => _now += time;

    public void Dispose()
    {
        TimeManager.Device = System;
        Begin();
    }
}
