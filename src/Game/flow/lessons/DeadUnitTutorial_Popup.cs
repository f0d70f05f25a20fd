using System.Collections;

namespace Game;

/// <summary>The lesson of the first fallen creature: where it rests, and that it can come back.</summary>
public class DeadUnitTutorial_Popup : Tutorial_Popup_Base
{
    /// <summary>How far the frame reaches beyond what it holds.</summary>
    static readonly Vector2 Framed = new(10), Pulsed = new(30, 20), Gone = new(130, 70);

    Image _tutorialPointBox = null!;

    /// <summary>Nobody rests for ever.</summary>
    public static bool IsAnybodyThere => Services.Unit.GetDeadUnits() is { Length: > 0 };

    protected override IEnumerator Lesson()
    {
        _tutorialPointBox = Part<Image>("PointBox");
        Count();
        SetTitle("cemetery");
        var tomb = SceneObject.Find("Tomb")!;
        yield return LookAt(tomb, 20);
        Explain("tutorial_info_resurrection");
        yield return Lead(() => Card != null, () => IsAnybodyThere ? InWorld(tomb.Get<Tomb>()) : null);
        CloseTutorialInfo();
        yield return PointBoxDelay();
        Settings.TutorialDeadUnit = true;
        Look(Services.Input.MainCamTr.Position with { Z = -30 }, 0.8f);
        // The list stays open: whoever likes wakes them right away.
        ClosePopupUI();
    }

    static DeadUnit_Popup? Card => UI.Slot<DeadUnit_Popup>();

    /// <summary>A frame around the first of the fallen, with what it takes to bring them back.</summary>
    IEnumerator PointBoxDelay()
    {
        yield return Util.GetWait(0.5f);
        if (Card?.Object.GetInChildren<RecyclingList>()?.LiveRows is not [var first, ..]) yield break;
        MakeRoomFor(first.Object, Finger.PointOf(first.Object));
        var (box, row) = (_tutorialPointBox.Object.Rect!, first.Object.Rect!.Size);
        box.Object.Position = new Vector3(Finger.PointOf(first.Object), box.Object.Position.Z);
        box.Object.Active = true;
        yield return box.SizeTo(row + Framed, 1).Ease(Ease.OutBack);
        yield return Util.GetWait(1);
        yield return box.SizeTo(row + Pulsed, 0.5f).Ease(Ease.InOutSine).Loops(4, thereAndBack: true);
        _tutorialPointBox.FadeTo(0, 0.3f).Ease(Ease.OutQuint);
        yield return box.SizeTo(row + Gone, 0.3f).Ease(Ease.OutQuint);
    }
}
