namespace Game;

/// <summary>
/// Colours of texts that say more than their words, by the ground on which they can be read: a plain red or green is too light
/// for paper, and too dark for all else.
/// </summary>
public static class Tones
{
    public static readonly Color Ink = Color.Parse("#42281F"), Good = Color.Parse("#3A8A2E"), Bad = Color.Parse("#C4402F");
    public static readonly Color GoodOnDark = Color.Parse(TextUtils.GREENCOLOR), BadOnDark = Color.Parse(TextUtils.REDCOLOR);

    /// <summary>A part of a text in a colour of its own.</summary>
    public static string In(this string text, Color color) => $"<color=#{color.ToHexString()[..6]}>{text}</color>";
}
