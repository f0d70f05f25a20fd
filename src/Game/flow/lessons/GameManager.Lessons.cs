using System.Collections;

namespace Game;

/// <summary>When lessons begin.</summary>
public partial class GameManager
{
    /// <summary>These lessons wait for their moment already.</summary>
    bool _isStartedTutorial_DeadUnit, _isMapLessonWaiting, _isHuntLessonWaiting;

    void BeginLessons()
    {
        // They may have waited for their moment when the game was left.
        StartMapTutorial();
        if (Me.NestDatas.Count >= BreedManager.NestsForMutantBoss) StartMutantBossTutorial();
        RemindOfLoot();
        var (count, nests) = (Me.TutorialCount, Me.NestDatas.Count);
        var ends = Define.TutorialEndCount;
        if (count < ends[0])
        {
            Managers.Global.Event.SendEvent_KPI_Funnel("First_Open");
            UI.ShowPopupUI<Tutorial_Popup>();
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

    /// <summary>The player enters the field.</summary>
    public void StartHuntingTutorial()
    {
        if (HasHunted) Settings.TutorialHunting = true;
        if (Settings.TutorialHunting || _isHuntLessonWaiting || !HasSomebodyFree) return;
        _isHuntLessonWaiting = true;
        StartRoutine(Offer<HuntingTutorial_Popup>(() => PlayType == Define.PlayType.Field && HuntingTutorial_Popup.Prey != null,
            () => Settings.TutorialHunting = true, () => HasHunted));
    }

    /// <summary>The player has followed the sign at the map button.</summary>
    public void StartLootingTutorial() => StartRoutine(Offer<LootingTutorial_Popup>(
        () => PlayType == Define.PlayType.Field && LootingTutorial_Popup.FirstPoint != null, () => UI.FieldHud?.ShowImpactReddot()));

    /// <summary>The sign goes with a restart. It comes back until something has been looted.</summary>
    static void RemindOfLoot()
    {
        if (Me.PlayPhase >= UserPlayPhase.AFTER_HATCH40_NEW && Me.TutorialCount < Define.TutorialEndCount[^1] && Me.Map.Record.LootingCount == 0)
            UI.GetSceneUI<UI_GameScene_Home>().ShowImpactReddot_Delay();
    }

    /// <summary>A new creature has come. Whoever has been out needs no way shown.</summary>
    public void StartMapTutorial()
    {
        if (HasBeenOut) Settings.TutorialMap = true;
        if (Settings.TutorialMap || _isMapLessonWaiting) return;
        _isMapLessonWaiting = true;
        StartRoutine(Offer<MapTutorial_Popup>(IsTime, () => Settings.TutorialMap = true, () => HasBeenOut));

        bool IsTime() => Me.PlayPhase >= UserPlayPhase.AFTER_HATCH20_MAP && HasSomebodyFree
            && PlayType == Define.PlayType.Home && MapTutorial_Popup.MapButton.Object.IsActive;
    }

    static bool HasHunted => Me.Map.Level > 0 || Me.Map.Record.StartHuntingCount > 0;

    static bool HasBeenOut => HasHunted || Settings.TutorialHunting;

    static bool HasSomebodyFree => Services.Unit.GetAvailableUnitCount() > 0;

    /// <summary>The third nest stands. The boss is nothing for the few who happen to be free.</summary>
    public void StartMutantBossTutorial()
    {
        if (Me.MutantBossData.Level > 0) Settings.TutorialMutantBoss = true;
        if (Settings.TutorialMutantBoss) return;
        StartRoutine(Offer<MutantBossTutorial_Popup>(IsTime, () => Settings.TutorialMutantBoss = true, () => Me.MutantBossData.Level > 0));

        bool IsTime() => PlayType == Define.PlayType.Home && Me.NestDatas.Count >= BreedManager.NestsForMutantBoss && CanBeatMutant();
    }

    static bool CanBeatMutant()
    {
        UnitInfo[] free = [.. Services.Unit.GetUnits(available: true, tagFilter: false).Select(unit => unit.Info!)];
        var boss = DataRepository.Instance.MutantBossRaidData;
        return free.Length > 0 && !Battles.IsMutantTooStrong(free, boss.CalculateHp(0) - Me.MutantBossData.Hurt, boss.CalculateDamage(0));
    }

    public void StartTutorialDeadUnit()
    {
        if (_isStartedTutorial_DeadUnit || Settings.TutorialDeadUnit || !DeadUnitTutorial_Popup.IsAnybodyThere) return;
        _isStartedTutorial_DeadUnit = true;
        // The first ones may be awake again when the player comes home.
        StartRoutine(Offer<DeadUnitTutorial_Popup>(() => PlayType == Define.PlayType.Home && DeadUnitTutorial_Popup.IsAnybodyThere));
    }

    /// <summary>Shows a lesson as soon as nothing else is open and it fits, unless the player has learnt it alone meanwhile.</summary>
    static IEnumerator Offer<T>(Func<bool> fits, Action? shown = null, Func<bool>? isKnown = null) where T : UI_Popup
    {
        while (UI.IsShowPopup() || !fits()) yield return null;
        if (isKnown?.Invoke() != true) UI.ShowPopupUI<T>();
        shown?.Invoke();
    }
}
