namespace Engine;

/// <summary>Tweens of colour, alpha, fill and volume.</summary>
public static class ColorTweens
{
    extension(Image image)
    {
        public Tween FadeTo(float alpha, double seconds) => Fade(image, () => image.Color, c => image.Color = c, alpha, seconds);

        public Tween ColorTo(Color to, double seconds) => Dye(image, () => image.Color, c => image.Color = c, to, seconds);

        public Tween FillTo(float to, double seconds) => Number(image, () => image.Fill, f => image.Fill = f, to, seconds);
    }

    extension(SpriteView sprite)
    {
        public Tween FadeTo(float alpha, double seconds) => Fade(sprite, () => sprite.Color, c => sprite.Color = c, alpha, seconds);

        public Tween ColorTo(Color to, double seconds) => Dye(sprite, () => sprite.Color, c => sprite.Color = c, to, seconds);
    }

    extension(Group group)
    {
        public Tween FadeTo(float alpha, double seconds) => Number(group, () => group.Alpha, a => group.Alpha = a, alpha, seconds);
    }

    extension(AudioChannel channel)
    {
        public Tween VolumeTo(float to, double seconds) => Number(channel, () => channel.Volume, v => channel.Volume = v, to, seconds);
    }

    static Tween Number(object target, Func<float> get, Action<float> set, float to, double seconds) => Tweens.Start(target, seconds, () =>
    {
        var from = get();
        return t => set(float.Lerp(from, to, t));
    });

    internal static Tween Dye(object target, Func<Color> get, Action<Color> set, Color to, double seconds) => Tweens.Start(target, seconds, () =>
    {
        var from = get();
        return t => set(Color.Lerp(from, to, t));
    });

    // Only the alpha, so that a change of colour may run beside it.
    internal static Tween Fade(object target, Func<Color> get, Action<Color> set, float to, double seconds) =>
        Number(target, () => get().A, a => set(get().WithAlpha(a)), to, seconds);
}
