using System.Collections;

namespace Game;

/// <summary>The first hunt: the hand lies on prey that three newborn creatures beat, and leads on to the group.</summary>
public class HuntingTutorial_Popup : Tutorial_Popup_Base
{
    const int FirstPrey = 5;

    protected override float Tilt => -30;

    /// <summary>It keeps still while it is pointed at.</summary>
    public static HuntTarget? Prey => Services.Hunt.GetHuntTarget(FirstPrey) is { Object.IsActive: true, IsTargeting: false } prey ? prey : null;

    static HuntTargetInfo_Popup? Card => UI.Slot<HuntTargetInfo_Popup>();

    protected override IEnumerator Lesson()
    {
        Count();
        SetTitle("go_hunting");
        // It lives a little off the middle.
        if (Prey is { } first) yield return Look(Services.Input.MainCamTr.Position with { X = first.Object.Position.X });
        yield return Lead(() => Card != null, () =>
        {
            Prey?.StopMove();
            return Prey is { } prey ? new Goal(prey.Object, () => Visit(prey)) : null;
        });
        Explain("tutorial_hunting_desc");
        var isSent = false;
        yield return Lead(() => isSent, () => Control(Card, "HuntBtn") is not { } button ? null : button with
        {
            Press = () =>
            {
                isSent = true;
                button.Press();
            },
        });
        // With all groups out there is nothing more to show. The lesson stays until the player leaves it.
        if (Me.GetHuntingUnitGroupCount() < Trips.MostHunts) yield return Wait.Until(() => UI.HuntSetting != null);
        else if (Card is { } card) UI.ClosePopupUI(card);
        if (UI.HuntSetting != null) ClosePopupUI();
    }

    static void Visit(HuntTarget prey) => Services.Input.CamFollowTarget(prey.Object.Position + new Vector3(0, 5, -15),
        () => UI.ShowPopupUI<HuntTargetInfo_Popup>().SetTarget(prey), isRaid: false);
}
