using Game;

/// <summary>Whoever's clock is wrong still sees when things are ready: all that counts by the device's clock follows the server.</summary>
sealed class ServerCalendar : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => TimeManager.CurrentTime;
}
