using System.Globalization;
using System.Text.RegularExpressions;

namespace Server;

/// <summary>What players write has to fit where it stands.</summary>
public static partial class TextLimits
{
    [GeneratedRegex(@"[\p{Cc}\p{Zl}\p{Zp}]")]
    private static partial Regex Breaks { get; }

    /// <summary>Never inside a character.</summary>
    /// <param name="hasLines">The game has a field of several lines for it, and shows it in a place of its own.</param>
    public static string Cut(this string text, int longest, bool hasLines = false)
    {
        text = (hasLines ? text : Breaks.Replace(text, " ")).WithoutTowers();
        return text.Length <= longest ? text : text[..StringInfo.ParseCombiningCharacters(text).Last(start => start <= longest)];
    }
}
