using System.Globalization;
using System.Text.RegularExpressions;
using Letter = System.Text.Rune;

namespace Game;

/// <summary>Names that players give. The game cleans them as they are typed, the server before it tells anybody.</summary>
public static partial class Writing
{
    [GeneratedRegex(@"\s+")]
    private static partial Regex Gap { get; }

    /// <summary>Burmese letters have up to four marks above and below. More of them would stand in other lines.</summary>
    [GeneratedRegex(@"(?<=\p{Mn}{4})\p{Mn}+")]
    private static partial Regex Tower { get; }

    /// <summary>Letters of any script with their vowels, digits and underscores.</summary>
    public static string Name(string text) => Keep(text, IsOfName);

    /// <summary>A name of several words. The last gap stays, since somebody may still be typing.</summary>
    public static string Title(string text) => Gap.Replace(Keep(text, letter => IsOfName(letter) || Letter.IsWhiteSpace(letter)).TrimStart(), " ");

    static string Keep(string text, Func<Letter, bool> mayStand) => Tower.Replace(string.Concat(text.EnumerateRunes().Where(mayStand)), "");

    static bool IsOfName(Letter letter) => (Letter.IsLetterOrDigit(letter) || Letter.GetUnicodeCategory(letter)
            is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.ConnectorPunctuation)
        && !(letter.IsBmp && Define.ForbiddenCharacters.Contains((char)letter.Value));
}
