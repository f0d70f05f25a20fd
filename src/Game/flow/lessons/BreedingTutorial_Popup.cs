using System.Collections;

namespace Game;

/// <summary>The lesson of breeding: the strongest creature moves into a nest, since its eggs are stronger too.</summary>
public class BreedingTutorial_Popup : Tutorial_Popup_Base
{
    Nest _targetNest = null!;

    protected override IEnumerator Lesson()
    {
        Settings.UnitTagFilter = -1;
        var nests = Services.Breed.GetNests();
        _targetNest = Array.Find(nests, nest => !nest.IsEmptyNest()) ?? nests[0];
        var before = _targetNest.GetNestData().Slot2UnitId;
        Count();
        SetTitle("breeding");
        Explain("tutorial_info_breeding");
        yield return LookAt(_targetNest.Object, 18);
        if (!TutorialManager.HasStrongPair) yield return Lead(() => _targetNest.GetNestData().Slot2UnitId is not 0 and var now && now != before, Next);
        CloseTutorialInfo();
        yield return Claim(4);
        Look(new(0, 0, -18), 0.5f);
        yield return Lead(() => UI.Nest == null, () => Control(UI.Nest, "BGExitBtn"));
        ClosePopupUI();
        Managers.Global.Event.SendEvent_KPI_Funnel("Tutorial_Breeding");
        UI.ShowPopupUI<NestTutorial_Popup>();
    }

    /// <summary>A pair that is courting is left alone.</summary>
    Goal? Next() =>
        _targetNest.IsLove ? null
        : UI.SelectNestUnit is { } question ? Control(question, "LeftBtn")
        : UI.UnitChoose is { } picker ? InPicker(picker, strongestFirst: true) ?? Control(Rows(picker).FirstOrDefault()?.Object)
        : UI.Nest is { } card ? Control(card, "Slot2Btn")
        : InWorld(_targetNest, new(0.9f, 0, 0));
}
