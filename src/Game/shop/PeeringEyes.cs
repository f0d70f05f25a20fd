using System.Collections;

namespace Game;

/// <summary>Somebody looks out from behind a shop, now here, now there.</summary>
public class PeeringEyes : Component
{
    const float Open = 0.6f, Seconds = 0.5f;

    static readonly Vector2[] _eyesPosition = [new(445, 1080), new(-319, 1172), new(-332, -940), new(377, -996)];

    Tween? _leftEyeTw, _rightEyeTw;

    protected override void OnEnable() => StartRoutine(Peer());

    protected override void OnDisable() => StopLids();

    IEnumerator Peer()
    {
        while (true)
        {
            Object.Rect!.AnchoredPosition = Random.Shared.GetItems(_eyesPosition, 1)[0];
            Move(Open);
            yield return Wait.Seconds(1.5);
            Blink();
            yield return Wait.Seconds(2);
            Blink();
            yield return Wait.Seconds(1.5);
            Move(0);
            yield return Wait.Seconds(2.5);
        }
    }

    void Blink()
    {
        Move(0);
        _leftEyeTw?.Loops(2, thereAndBack: true);
        _rightEyeTw?.Loops(2, thereAndBack: true);
    }

    void Move(float height)
    {
        StopLids();
        (_leftEyeTw, _rightEyeTw) = (Lid(0), Lid(1));

        Tween Lid(int eye) => Object.Child(eye)!.ScaleTo(new Vector3(1, height, 1), Seconds).Ease(Ease.InSine);
    }

    void StopLids()
    {
        _leftEyeTw?.Kill();
        _rightEyeTw?.Kill();
    }
}
