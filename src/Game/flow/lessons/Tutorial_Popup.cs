using System.Collections;

namespace Game;

/// <summary>The first lesson: two eggs hatch, the little ones grow up and move into the nest.</summary>
public class Tutorial_Popup : Tutorial_Popup_Base
{
    public enum Images { TouchGuard }

    static readonly Vector3 AmongEggs = new(0, -0.6f, 0);

    static Incubator Incubator => Services.Breed.Incubator;

    static Nest Nest => Services.Breed.GetNests()[0];

    protected override IEnumerator Lesson()
    {
        // After a restart, what is done already needs no lesson.
        var (isHatched, isGrown) = (IsHatched, IsHatched && AreGrown);
        SetTitle(isGrown ? "breeding" : isHatched ? "food" : "hatch_l");
        yield return Util.GetWait(0.5f);
        if (!isHatched) yield return Look(new(0, -1.5f, -17));
        Count();
        if (!isHatched) yield return Hatch();
        if (!isGrown) yield return Grow();

        Count();
        SetTitle("breeding");
        Explain("tutorial_info_nest");
        yield return LookAt(Nest.Object, 18);
        yield return Lead(() => FirstNest is { Slot1UnitId: not 0, Slot2UnitId: not 0 }, NextForPair);
        CloseTutorialInfo();
        yield return Lead(() => UI.Nest == null, () => Control(UI.Nest, "BGExitBtn"));
        Look(new(0, 0, -18), 0.5f);
        yield return Claim(0);
        ClosePopupUI();
        Services.Game.CreateTutorialManager();
    }

    /// <summary>The record shows how far the lesson has come.</summary>
    protected override void Count()
    {
        Me.TutorialCount = _tutorialCount;
        base.Count();
        Me.TutorialCount = _tutorialCount;
    }

    // --- Hatching

    IEnumerator Hatch()
    {
        yield return Lead(() => UI.Incubator != null || IsHatched, () => InWorld(Incubator, AmongEggs));
        while (!IsHatched)
        {
            Explain("tutorial_info_hatch");
            yield return Lead(() => IsHatched || UI.newUnit != null, NextForEgg);
            SetInfoText("tutorial_info_name", 0);
            yield return Lead(() => IsHatched || UI.newUnit == null && Me.EggDatas.Count > 0, NextForEgg);
        }
        CloseTutorialInfo();
        yield return Lead(() => UI.Incubator == null, () => Control(UI.Incubator, "Incubator_ExitBtn"));
    }

    IEnumerator Grow()
    {
        SetTitle("food");
        Explain("tutorial_info_baby");
        LookAt(Services.Breed.FoodSpot.Object, 12, beside: 1);
        yield return CheckUnitGrowCo();
    }

    static bool IsHatched => Me.EggDatas.Count == 0 && Me.UnitDatas.Count >= Define.LessonCreatures && UI.newUnit == null
        && Services.Unit.GetUnitCount() >= Define.LessonCreatures;

    static bool AreGrown => Me.UnitDatas.Count(unit => unit.IsGrowthCompleted) >= Define.LessonCreatures;

    /// <summary>The first ones may have their names at once.</summary>
    protected override TextInput? FreeField => UI.newUnit?.Object.FindChild<TextInput>("NameInputField");

    static Goal? NextForEgg() =>
        UI.newUnit is { } baby ? Welcome(baby)
        : UI.IncubatorCloseUp is { } egg ? Control(egg, "HatchBtn")
        : UI.Incubator is { } card ? Control(card.Object.FindChild("Content")?.Child(0))
        : InWorld(Incubator, AmongEggs);

    /// <summary>They begin to grow when the player can watch.</summary>
    static Goal? Welcome(NewUnit_Popup card) => Control(card, "GetBtn") is not { } button ? null : button with
    {
        Press = () =>
        {
            button.Press();
            Services.Unit.GetUnit(Me.UnitDatas[^1].Id)?.IsHatchNow = true;
        },
    };

    IEnumerator CheckUnitGrowCo()
    {
        foreach (var unit in Services.Unit.GetUnits(available: false, tagFilter: false))
        {
            unit.IsHatchNow = false;
            if (unit.Info?.Growth is { } growth) (growth.FeedingTime, growth.Consumption) = (TimeManager.CurrentTime, Growth.FirstGift);
        }
        yield return Wait.Until(() => AreGrown);
    }

    // --- The first pair

    static Goal? NextForPair() =>
        UI.SelectNestUnit is { } question ? Control(question, "LeftBtn")
        : UI.UnitChoose is { } picker ? Rows(picker).FirstOrDefault(IsFree) is { } row ? Control(row.Object) : null
        : UI.Nest is { } card ? Control(card, FirstNest.Slot1UnitId == 0 ? "Slot1Btn" : "Slot2Btn")
        : InWorld(Nest);

    static bool IsFree(UI_SlotBtn row) => !FirstNest.IsContain(row.GetUnitId());
}
