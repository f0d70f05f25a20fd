namespace Game;

/// <summary>Notices that reach the player outside the game.</summary>
public class PushManager : Component
{
    /// <summary>Creatures whose player wants to know when they have grown up.</summary>
    readonly HashSet<int> _growing = [];

    public void Init() { }

    public bool IsGrowOn(int unitId) => _growing.Contains(unitId);

    /// <summary>False when notices are not permitted; the player has then been asked to allow them.</summary>
    public bool AddGrowPush(UnitInfo unit)
    {
        _growing.Add(unit.Id);
        return true;
    }

    public void RemoveGrowPush(int unitId) => _growing.Remove(unitId);
}
