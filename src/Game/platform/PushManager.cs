namespace Game;

/// <summary>Notices that reach the player outside the game.</summary>
public class PushManager : Component
{
    public void Init() { }

    public bool IsGrowOn(int unitId) => false;

    /// <summary>False when the player does not want to be reminded of anything.</summary>
    public bool AddGrowPush(UnitInfo unit) => false;

    public void RemoveGrowPush(int unitId) { }
}
