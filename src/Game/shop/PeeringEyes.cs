using System.Collections;

namespace Game;

/// <summary>Somebody looks out from behind a shop, now here, now there.</summary>
public class PeeringEyes : Component
{
    const float Open = 0.6f, Seconds = 0.5f;

    static readonly Vector2[] Places = [new(445, 1080), new(-319, 1172), new(-332, -940), new(377, -996)];

    readonly List<Tween> _lids = [];

    protected override void OnEnable() => StartRoutine(Peer());

    protected override void OnDisable() => StopLids();

    IEnumerator Peer()
    {
        while (true)
        {
            Object.Rect!.AnchoredPosition = Random.Shared.GetItems(Places, 1)[0];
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
        foreach (var lid in _lids) lid.Loops(2, thereAndBack: true);
    }

    void Move(float height)
    {
        StopLids();
        foreach (var eye in Object.Children) _lids.Add(eye.ScaleTo(eye.LocalScale with { Y = height }, Seconds).Ease(Ease.InSine));
    }

    void StopLids()
    {
        foreach (var lid in _lids) lid.Kill();
        _lids.Clear();
    }
}
