namespace Game;

/// <summary>The bosses that keep the next map.</summary>
public class RaidManager : Component
{
    public RaidBoss? CurrentRaidBoss { get; private set; }

    public void Init() { }
}
