using System.Collections;

namespace Game;

/// <summary>Leads new players from the end of one lesson to the next, and shows the way to their first own egg.</summary>
public class TutorialManager : Component
{
    const int FirstCreatures = 3, PlainLevel = 3;

    /// <summary>From the incubator to the tip of the finger.</summary>
    static readonly Vector3 AmongEggs = new(0.1f, -0.9f, -0.1f);

    /// <summary>From here both can be seen.</summary>
    static readonly Vector3 NestAndIncubator = new(0, 0, -18);

    static TutorialManager? instance;

    public static TutorialManager? Instance => instance is { IsAlive: true } ? instance : null;

    protected override void OnCreate()
    {
        Instance?.Object.Destroy();
        instance = this;
    }

    protected override void OnStart()
    {
        if (Me.UnitCounter < FirstCreatures) StartRoutine(EggTouchTutorial());
        StartRoutine(CheckFirstMutationUnit());
    }

    /// <summary>A hand lies beside whatever brings the player nearer to the third creature.</summary>
    IEnumerator EggTouchTutorial()
    {
        var hand = Pictures.Instantiate("FirstEggTouchHand")!;
        hand.TurnTo(new Vector3(0, 0, 30), 0.6f).Ease(Ease.InSine).Loops(-1, thereAndBack: true);
        Services.Input.Look(NestAndIncubator, 1);
        var hasPush = false;
        while (Me.UnitCounter < FirstCreatures)
        {
            var next = UI.IsShowPopup() ? null : NextPlace();
            hand.Active = next != null;
            if (next is { } place) hand.Position = place;
            if (!hasPush && UI.IncubatorCloseUp != null)
            {
                hasPush = true;
                Services.Push.Init();
            }
            yield return Util.GetWait(0.1f);
        }
        hand.Destroy();
        Services.Input.Look(new(0, -1.2f, -20), 1);
    }

    static Vector3? NextPlace()
    {
        var nest = Services.Breed.GetNests()[0];
        if (Me.EggDatas.Count > 0) return Services.Breed.Incubator.Object.Position + AmongEggs;
        if (nest.Object.GetInChildren<Egg>() is { IsValidTouch: true } egg) return egg.Object.Position;
        return nest.IsEmptyNest() && Me.UnitDatas.Count > 1 && Me.UnitDatas.TrueForAll(unit => unit.IsGrowthCompleted) ? nest.Object.Position : null;
    }

    IEnumerator CheckFirstMutationUnit()
    {
        while (Services.Unit.GetUnitCount() < FirstCreatures || UI.IsShowPopup() || Services.Game.PlayType != Define.PlayType.Home)
        {
            // The third one is there, and nothing more to see. Nobody should wonder how to go on.
            if (NestTutorial_Popup.IsDue && UI.Incubator is { } card && Me.EggDatas.Count == 0 && Me.UnitCounter >= FirstCreatures && UI.GetPopupCount() == 1)
                card.Exit();
            yield return Util.GetWait(0.3f);
        }
        if (Services.Breed.GetNests().Length <= 1 && NestTutorial_Popup.IsDue) UI.ShowPopupUI<NestTutorial_Popup>();
        if (Me.TutorialCount == Define.TutorialEndCount[1]) StartBreedingTutorialCo();
    }

    public void StartBreedingTutorialCo() => StartRoutine(BreedingTutorialSpawnCo());

    /// <summary>Waits for somebody who is stronger than the first ones, and has time.</summary>
    IEnumerator BreedingTutorialSpawnCo()
    {
        while (!HasStrongPair && !Services.Unit.GetUnits(available: false, tagFilter: false).Any(IsStronger) || UI.IsShowPopup()
            || Services.Game.PlayType != Define.PlayType.Home)
            yield return Util.GetWait(1);
        UI.ShowPopupUI<BreedingTutorial_Popup>();
        Object.Destroy();
    }

    /// <summary>It sits in a nest already: the game was left before the server had noted the lesson, or the player has found out alone.</summary>
    public static bool HasStrongPair =>
        Me.NestDatas.SelectMany(nest => new[] { nest.Slot1UnitId, nest.Slot2UnitId }).Any(id => Me.GetUnit(id)?.GetLevel() > PlainLevel);

    static bool IsStronger(Unit unit) =>
        unit is { UnitState: Define.StateType.Idle, Info: { IsGrowthCompleted: true } info } && info.GetLevel() > PlainLevel;
}
