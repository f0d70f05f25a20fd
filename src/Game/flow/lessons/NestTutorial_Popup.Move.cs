using System.Collections;

namespace Game;

/// <summary>How a nest is carried: the hand shows it again and again, until the player has done it.</summary>
public partial class NestTutorial_Popup
{
    /// <summary>The parts of the demonstration, one after the other.</summary>
    const float PressSeconds = 0.5f, HoldSeconds = 0.6f, DragSeconds = 0.5f, RestSeconds = 0.4f;

    const float GaugeAbove = 150;
    static readonly Vector2 Way = new(200);

    Vector3 _nestMovePos;
    bool _isMoveTutorial;
    double _since;

    IEnumerator NestMove(Vector3 place)
    {
        _nestMovePos = place;
        yield return LookAt(Services.Breed.GetNests()[^1].Object, 21);
        StopHand();
        (_isMoveTutorial, _since, Services.Input.IsNestLesson) = (true, Time.RealNow, true);
        yield return Wait.Until(() => Services.Input.IsNestMove);
        _isMoveTutorial = false;
        OnOffHand(false);
        GetImage(Images.NestMoveTimerBG).Object.Active = false;
        CloseTutorialInfo();
        yield return Wait.While(() => Services.Input.IsNestMove || NetworkManager.IsWaitingForResponse);
        Services.Input.IsNestLesson = false;
    }

    public override void Reset()
    {
        base.Reset();
        Services.Input.IsNestLesson = false;
    }

    protected override void OnLateUpdate()
    {
        if (!_isMoveTutorial)
        {
            base.OnLateUpdate();
            return;
        }
        var time = (float)((Time.RealNow - _since) % (PressSeconds + HoldSeconds + DragSeconds + RestSeconds));
        float Share(float from, float seconds) => Math.Clamp((time - from) / seconds, 0, 1);
        var (press, hold, drag) = (Share(0, PressSeconds), Share(PressSeconds, HoldSeconds), Share(PressSeconds + HoldSeconds, DragSeconds));

        var place = Util.RealPosToUi(_nestMovePos);
        PlaceHand(place + Way * drag, Tilt * press);
        var gauge = GetImage(Images.NestMoveTimerBG).Object;
        gauge.Active = hold is > 0 and < 1;
        gauge.Position = new Vector3(place.X, place.Y + GaugeAbove, gauge.Position.Z);
        GetImage(Images.NestMoveFillImage).Fill = hold;
    }
}
