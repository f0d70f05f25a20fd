namespace Game;

/// <summary>The raid on the mutant boss.</summary>
public class MutantBossRaidManager : Component
{
    readonly HashSet<int> _unitIds = [];

    public enum PlayMode { Normal = 0, Event = 1 }

    public PlayMode _playMode { get; private set; }

    public void Init() { }

    public void SetPlayMode(PlayMode mode) => _playMode = mode;

    /// <summary>The creatures chosen for the raid.</summary>
    public IReadOnlyList<Unit> GetSelectUnits() => [.. _unitIds.Select(id => Services.Unit.GetUnit(id)).OfType<Unit>()];

    public void ClearUnitIdList()
    {
        _unitIds.Clear();
        GameObserver.Call(GameObserverType.Game.ON_MUTANT_UNIT_UPDATE);
    }

    public void AddUnitId(int id)
    {
        _unitIds.Add(id);
        GameObserver.Call(GameObserverType.Game.ON_MUTANT_UNIT_UPDATE);
    }
}
