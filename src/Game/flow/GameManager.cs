namespace Game;

/// <summary>Which part of the game is played, and its one-second timer.</summary>
public class GameManager : Component
{
    readonly List<ISkinable> _skinables = [];

    public Define.PlayType PlayType { get; private set; }

    public void Init() { }

    public void AddTimerListener(Action listener) { }

    public void RemoveTimerListener(Action listener) { }

    /// <summary>What the close-up camera draws, for the screens that show a creature closely. It is square.</summary>
    public Picture? CloseUp { get; private set; }

    public void OnShowCam(SceneObject target) { }

    public void OffShowCam() { }

    public void ShowSavedCam() { }

    public void ShowStoreReview() { }

    /// <summary>Shows a film that rewards with the action. False when there is none.</summary>
    public bool Delay_ShowRewarded(Action reward)
    {
        Managers.Game!.UI.ShowTextNotify("rewarded_loading");
        return false;
    }

    public void StartMapTutorial() { }

    public void StartMutantBossTutorial() { }

    public void SaveUnitTr(Unit unit) { }

    /// <summary>A film or a purchase is about to be rewarded.</summary>
    public bool IsWaitingReward { get; set; }

    public void Clear() { }

    public void AddSkinable(ISkinable skinable) => _skinables.Add(skinable);
}
