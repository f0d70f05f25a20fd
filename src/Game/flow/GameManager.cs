namespace Game;

/// <summary>Which part of the game is played, and its one-second timer.</summary>
public class GameManager : Component
{
    readonly List<ISkinable> _skinables = [];

    public Define.PlayType PlayType { get; private set; }

    public void Init() { }

    public void AddTimerListener(Action listener) { }

    public void OnShowCam(SceneObject target) { }

    public void StartMapTutorial() { }

    public void StartMutantBossTutorial() { }

    public void SaveUnitTr(Unit unit) { }

    /// <summary>A film or a purchase is about to be rewarded.</summary>
    public bool IsWaitingReward { get; set; }

    public void Clear() { }

    public void AddSkinable(ISkinable skinable) => _skinables.Add(skinable);
}
