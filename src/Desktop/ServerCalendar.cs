using Game;

/// <summary>What the desktop tells of while the player looks elsewhere comes when the game's calendar says so, also when that is moved.</summary>
sealed class ServerCalendar : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => TimeManager.CurrentTime;
}
