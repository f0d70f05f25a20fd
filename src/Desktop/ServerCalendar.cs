using Game;

/// <summary>On a day of its own the server takes this device along: whatever counts by the device's clock agrees with the rest.</summary>
sealed class ServerCalendar : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => TimeManager.CurrentTime;
}
