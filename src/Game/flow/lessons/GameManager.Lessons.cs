using System.Collections;

namespace Game;

/// <summary>When lessons begin.</summary>
public partial class GameManager
{
    /// <summary>The lesson of the fallen waits for its moment.</summary>
    bool _isStartedTutorial_DeadUnit;

    void BeginLessons()
    {
        var (count, nests) = (Me.TutorialCount, Me.NestDatas.Count);
        var ends = Define.TutorialEndCount;
        if (count < ends[0])
        {
            Managers.Global.Event.SendEvent_KPI_Funnel("First_Open");
            UI.OfferPopupUI<Tutorial_Popup>();
        }
        else if (count < ends[2] || nests == 1)
        {
            if (count >= ends[1] || nests != 2) CreateTutorialManager();
            else
                Api.TutorialClaim(2).OnResult((ok, _) =>
                {
                    if (ok) CreateTutorialManager();
                });
        }
    }

    public void CreateTutorialManager() => Pictures.Instantiate(nameof(TutorialManager), Object);

    public void StartHuntingTutorial() { }

    public void StartLootingTutorial() { }

    public void StartMapTutorial() { }

    public void StartMutantBossTutorial() { }

    public void StartTutorialDeadUnit()
    {
        if (_isStartedTutorial_DeadUnit || Settings.TutorialDeadUnit || Services.Unit.GetDeadUnits() is not { Length: > 0 }) return;
        _isStartedTutorial_DeadUnit = true;
        StartRoutine(Offer<DeadUnitTutorial_Popup>(() => PlayType == Define.PlayType.Home));
    }

    /// <summary>Shows a lesson as soon as nothing else is open and it fits.</summary>
    IEnumerator Offer<T>(Func<bool> fits) where T : UI_Popup
    {
        while (UI.IsShowPopup() || !fits()) yield return null;
        UI.OfferPopupUI<T>();
    }
}
