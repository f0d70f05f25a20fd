namespace Game;

/// <summary>Notices that reach the player outside the game.</summary>
public class PushManager : Component
{
    public void Init() { }

    public bool IsGrowOn(int unitId) => false;

    public void RemoveGrowPush(int unitId) { }
}
