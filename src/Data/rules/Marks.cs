using System.Text.RegularExpressions;

namespace Game;

/// <summary>Accents and other marks on the letters that players write.</summary>
public static partial class Marks
{
    /// <summary>No script needs more on one letter, and a tower of them stands in the lines above and below.</summary>
    [GeneratedRegex(@"^\p{M}+|(?<=\p{M}{4})\p{M}")]
    private static partial Regex TooMany { get; }

    public static string WithoutTowers(this string text) => TooMany.Replace(text, "");
}
