namespace Engine;

public static class LabelTweens
{
    extension(Label label)
    {
        public Tween FadeTo(float alpha, double seconds) => ColorTweens.Fade(label, () => label.Color, c => label.Color = c, alpha, seconds);
    }
}
