namespace Game;

/// <summary>
/// How values are written: ranges, growth, what follows a colon. Arabic is stored backwards, and keeps signs that look the same
/// from both sides.
/// </summary>
public partial class TextManager
{
    /// <summary>Between the name of a value and the value.</summary>
    public string Colon => IsArabic || Texts.Language == "fr" ? " : " : ": ";

    /// <summary>From one value to the last.</summary>
    public string To => IsArabic ? "~" : "–";

    public string Range(int from, int to) => from == to ? $"{to}" : $"{from}{To}{to}";

    /// <summary>A name whose value stands in a label to the right of it, in Arabic too: the colon has to lie between both.</summary>
    public string Heading(string key) => IsArabic ? Colon.TrimStart() + GetText(key) : GetText(key) + Colon.TrimEnd();

    /// <summary>A value behind its name.</summary>
    public string Line(string key, object value) => GetText(key) + Colon + Embed($"{value}");

    /// <summary>Something that is added.</summary>
    public string Plus(string value) => IsArabic ? $"+ {value}" : $"+{value}";

    /// <summary>What a value is, and what it will be. Stands on dark ground.</summary>
    public string Growth(string before, string after) =>
        before + (IsArabic ? "   >>   " : "  <size=130%>›</size>  ") + after.In(Tones.GoodOnDark);
}
