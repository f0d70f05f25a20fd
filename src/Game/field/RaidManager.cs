namespace Game;

/// <summary>The bosses that keep the next map.</summary>
public class RaidManager : Component
{
    public RaidBoss? CurrentRaidBoss { get; private set; }

    /// <summary>A battle is being shown.</summary>
    public bool IsBattleSimulation { get; private set; }

    public void Init() { }

    public void RemoveBattleBtn() { }
}
