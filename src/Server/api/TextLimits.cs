using System.Globalization;

namespace Server;

/// <summary>What players write has to fit where it stands.</summary>
public static class TextLimits
{
    /// <summary>Never inside a character.</summary>
    public static string Cut(this string text, int longest) =>
        text.Length <= longest ? text : text[..StringInfo.ParseCombiningCharacters(text).Last(start => start <= longest)];
}
