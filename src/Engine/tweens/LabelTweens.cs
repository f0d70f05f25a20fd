using System.Globalization;

namespace Engine;

public static class LabelTweens
{
    extension(Label label)
    {
        public Tween FadeTo(float alpha, double seconds) => ColorTweens.Fade(label, () => label.Color, c => label.Color = c, alpha, seconds);

        public Tween ColorTo(Color to, double seconds) => ColorTweens.Dye(label, () => label.Color, c => label.Color = c, to, seconds);

        /// <summary>Writes the numbers on the way from one to the other, in a format such as "{0:#,##0}".</summary>
        public Tween CountTo(long from, long to, double seconds, string format = "{0}") => Tweens.Start(label, seconds, () => t =>
            label.Text = string.Format(CultureInfo.CurrentCulture, format, t < 1 ? from + (long)((to - from) * (double)t) : to)).Ease(Ease.Linear);
    }
}
