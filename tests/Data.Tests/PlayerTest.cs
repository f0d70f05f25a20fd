using Game;

namespace Data.Tests;

/// <summary>A new player at noon, with design data as constructed. Breeding takes at least 10 s.</summary>
public abstract class PlayerTest : IDisposable
{
    protected TestClock Clock { get; } = new();
    protected User Player { get; } = new();
    protected static DateTimeOffset Now => TimeManager.CurrentTime;

    protected PlayerTest() =>
        DataRepository.Use(new() { ConstantsData = new() { DefaultCoolTime = 10, LootPointEnemyCount = 6, LookTierWeights = [60, 25, 10, 4, 1] } });

    protected static DateTimeOffset In(double seconds) => Now.AddSeconds(seconds);

    public void Dispose()
    {
        Clock.Dispose();
        GC.SuppressFinalize(this);
    }
}
