namespace Game;

/// <summary>The boss of a map.</summary>
public class RaidBoss : Component
{
    public void StartRoar() { }

    public void StopRoar() { }
}
