namespace Game;

/// <summary>When lessons begin.</summary>
public partial class GameManager
{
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

    static void CreateTutorialManager() => new SceneObject(nameof(TutorialManager)).Add<TutorialManager>();

    public void StartHuntingTutorial() { }

    public void StartLootingTutorial() { }

    public void StartMapTutorial() { }

    public void StartMutantBossTutorial() { }

    public void StartTutorialDeadUnit() { }
}
