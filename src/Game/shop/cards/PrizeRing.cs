namespace Game;

/// <summary>Ten prizes that jump out of the middle onto a ring.</summary>
static class PrizeRing
{
    internal const int Places = 10;

    const float Radius = 400;
    const double Jump = 0.4;

    internal static readonly Vector2 Center = new(0, -70);

    internal static Vector2 PlaceOf(int prize)
    {
        var (sin, cos) = MathF.SinCos(prize / (float)Places * MathF.Tau);
        return Center + Radius * new Vector2(sin, cos);
    }

    internal static Tween JumpOut(SceneObject prize, Vector2 from, Vector2 to, double delay)
    {
        prize.Active = true;
        prize.LocalScale = Vector3.Zero;
        prize.Rect!.AnchoredPosition = from;
        prize.Rect.JumpTo(to, 200, 1, Jump).Delay(delay).Ease(Ease.Linear).Real();
        return prize.ScaleTo(1, Jump).Delay(delay).Ease(Ease.OutCirc).Real();
    }
}
