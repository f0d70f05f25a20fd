namespace Engine;

/// <summary>Tweens that move and size what lies on a canvas.</summary>
public static class ScreenTweens
{
    extension(Rect rect)
    {
        public Tween AnchorTo(Vector2 to, double seconds) => Tweens.Start(rect, seconds, () =>
        {
            var from = rect.AnchoredPosition;
            return t => rect.AnchoredPosition = Vector2.Lerp(from, to, t);
        });

        public Tween AnchorX(float to, double seconds) => Tweens.Start(rect, seconds, () =>
        {
            var from = rect.AnchoredPosition.X;
            return t => rect.AnchoredPosition = rect.AnchoredPosition with { X = float.Lerp(from, to, t) };
        });

        public Tween AnchorY(float to, double seconds) => Tweens.Start(rect, seconds, () =>
        {
            var from = rect.AnchoredPosition.Y;
            return t => rect.AnchoredPosition = rect.AnchoredPosition with { Y = float.Lerp(from, to, t) };
        });

        public Tween SizeTo(Vector2 to, double seconds) => Tweens.Start(rect, seconds, () =>
        {
            var from = rect.Size;
            return t => rect.Size = Vector2.Lerp(from, to, t);
        });

        public Tween JumpTo(Vector2 end, float height, int jumps, double seconds) => Tweens.Start(rect, seconds, () =>
        {
            var from = rect.AnchoredPosition;
            return t => rect.AnchoredPosition = Vector2.Lerp(from, end, t) + new Vector2(0, height * Swing.Hop(t, jumps));
        });
    }
}
