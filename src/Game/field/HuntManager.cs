namespace Game;

/// <summary>Hunts: prey on the map and the groups that go after it.</summary>
public class HuntManager : Component
{
    public void Init() { }

    public HuntTarget? GetHuntTarget(int key) => null;

    public void SpawnNewHuntTargets() { }

    public void Respawn() { }

    public void CheckAndDestroyMiniGameUnit() { }

    public void StartHuntTargetMove() { }

    public void StopHuntTargetMove() { }
}
