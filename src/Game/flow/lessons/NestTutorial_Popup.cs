using System.Collections;

namespace Game;

/// <summary>The lesson of the second nest: it is built and carried to its place. Later it shows all nests at once.</summary>
public partial class NestTutorial_Popup : Tutorial_Popup_Base
{
    public enum Images { NestMoveTimerBG, NestMoveFillImage }

    /// <summary>Outside of these there is nothing to teach.</summary>
    public static bool IsDue => Me is { IsFirstLessonOver: true, IsNestLessonOver: false };

    static NestBuild_Popup? Offer => UI.Slot<NestBuild_Popup>();

    protected override IEnumerator Lesson() => Me.TutorialCount == Define.TutorialEndCount[2] ? ShowOverview() : SecondNest();

    protected override void Count()
    {
        Managers.Global.Event.SendEvent_Tutorial(Me.TutorialCount + _tutorialCount);
        _tutorialCount++;
    }

    IEnumerator SecondNest()
    {
        if (Me.TutorialCount < Define.SecondNestStep)
        {
            Count();
            yield return Claim(1);
        }
        (_tutorialCount, var breed) = (0, Services.Breed);
        Count();
        breed.OnFirstEmptyNest();
        SetTitle("build_nest_l");
        Explain("tutorial_info_nestbuild");
        var place = SceneObject.Find("PlusNest")!;
        yield return LookAt(place, 20);
        var position = place.Position;
        yield return Lead(() => Me.NestDatas.Count > 1, () => Offer is { } offer
            ? Control(offer, "BuildBtn") is { } button ? button with { Press = BuildNest } : null
            : InWorld(place.Get<PlusNest>()));
        if (Offer is { } open) UI.ClosePopupUI(open);

        SetTitle("move_nest_l");
        SetInfoText("tutorial_info_nestmove", 0);
        yield return NestMove(position);
        yield return Claim(2);
        // From now on the place for the next one always shows.
        breed.OnFirstEmptyNest();
        ClosePopupUI();
        TutorialManager.Instance?.StartBreedingTutorialCo();
        Managers.Global.Event.SendEvent_KPI_Funnel("Tutorial_Complete");
    }

    /// <summary>Whatever the player has spent before: this nest is never refused for want of goods.</summary>
    static void BuildNest() => Services.Breed.AddNest(reward: false, useTicket: false);

    // --- All nests at once

    IEnumerator ShowOverview()
    {
        SetTitle("nest");
        Explain("tutorial_info_nestoverview");
        yield return Lead(() => UI.nestOverview != null, () => Control(UI.GetSceneUI<UI_GameScene_Home>(), "NestOverviewBtn"));
        SetInfoText("tutorial_info_nestoverview_auto", 0);
        var isDone = false;
        yield return Lead(() => isDone, () => Control(UI.nestOverview, "AutoZorvikFillBtn") is not { } button ? null : button with
        {
            Press = () =>
            {
                isDone = true;
                ClosePopupUI();
                button.Press();
            },
        });
    }
}
