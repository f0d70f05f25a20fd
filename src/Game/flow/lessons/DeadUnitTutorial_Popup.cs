using System.Collections;

namespace Game;

/// <summary>The lesson of the first fallen creature: where it rests, and that it can come back.</summary>
public class DeadUnitTutorial_Popup : Tutorial_Popup_Base
{
    static readonly Vector2 Framed = new(880, 140), Pulsed = new(900, 150), Gone = new(1000, 200);

    Image _tutorialPointBox = null!;

    protected override IEnumerator Lesson()
    {
        _tutorialPointBox = Util.FindChild<Image>(Object, "PointBox", true)!;
        Count();
        yield return Look(new(-2.11f, -9.29f, -20));
        Explain("tutorial_info_resurrection");
        yield return Lead(() => Card != null, () => InWorld(SceneObject.Find("Tomb")?.Get<Tomb>()));
        CloseTutorialInfo();
        yield return PointBoxDelay();
        yield return Lead(() => Card == null, () => Control(Card, "BGExitBtn"));
        Settings.TutorialDeadUnit = true;
        Look(Services.Input.MainCamTr.Position with { Z = -30 }, 0.8f);
        ClosePopupUI();
    }

    static DeadUnit_Popup? Card => UI.Slot<DeadUnit_Popup>();

    /// <summary>A frame around what can be done for the fallen.</summary>
    IEnumerator PointBoxDelay()
    {
        yield return Util.GetWait(0.5f);
        var box = _tutorialPointBox.Object.Rect!;
        box.Object.Active = true;
        yield return box.SizeTo(Framed, 1).Ease(Ease.OutBack);
        yield return Util.GetWait(1);
        yield return box.SizeTo(Pulsed, 0.5f).Ease(Ease.InOutSine).Loops(4, thereAndBack: true);
        _tutorialPointBox.FadeTo(0, 0.3f).Ease(Ease.OutQuint);
        yield return box.SizeTo(Gone, 0.3f).Ease(Ease.OutQuint);
    }
}
