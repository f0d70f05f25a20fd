using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Letter = System.Text.Rune;

namespace Game;

/// <summary>
/// What players write, as others may see it: within its line, and with every letter in sight. The game cleans it as it is typed,
/// the server before it tells anybody.
/// </summary>
public static partial class Writing
{
    /// <summary>Above and below one letter. Burmese needs so many; a tower of more would stand in other lines.</summary>
    const int MostMarks = 4;

    /// <summary>Of one character. Two people who kiss have so many, and nothing breaks a line between them.</summary>
    const int MostParts = 10;

    const int NonJoiner = 0x200C, Joiner = 0x200D, Coloured = 0xFE0F, MongolianGap = 0x180E, BlackFlag = 0x1F3F4;

    [GeneratedRegex(@"\s+")]
    private static partial Regex Gap { get; }

    /// <summary>Letters of any script, digits and underscores.</summary>
    public static string Name(string text) => Clean(text, letter => IsOfName(letter) ? letter : null);

    /// <summary>A name of several words. The last gap stays, since somebody may still be typing.</summary>
    public static string Title(string text) =>
        Gap.Replace(Clean(text, letter => IsOfName(letter) ? letter : Letter.IsWhiteSpace(letter) ? new(' ') : null).TrimStart(), " ");

    public static string Line(string text, int longest) => Cut(Clean(text, letter => IsBreak(letter) ? new(' ') : letter), longest);

    /// <summary>For a place of its own, in which a text may have several lines.</summary>
    public static string Page(string text, int longest) =>
        Cut(Clean(text, letter => IsBreak(letter) && letter.Value != '\n' ? new(' ') : letter), longest);

    /// <param name="read">What becomes of a letter; null where it may not stand.</param>
    static string Clean(string text, Func<Letter, Letter?> read)
    {
        var (clean, marks, last) = (new StringBuilder(text.Length), MostMarks, new Letter(' '));
        foreach (var written in text.EnumerateRunes())
        {
            if (read(written) is not { } letter) continue;
            if (IsUnseen(letter))
            {
                if (!Shapes(letter, last)) continue;
            }
            else if (IsStacked(letter))
            {
                if (marks++ >= MostMarks) continue;
            }
            else if (!IsBeside(letter)) marks = 0;
            clean.Append(letter);
            last = letter;
        }
        return string.Concat(Characters(clean.ToString()).Select(character => string.Concat(character.EnumerateRunes().Take(MostParts))));
    }

    static IEnumerable<string> Characters(string text)
    {
        for (var characters = StringInfo.GetTextElementEnumerator(text); characters.MoveNext();) yield return characters.GetTextElement();
    }

    static bool IsBreak(Letter letter) =>
        Letter.GetUnicodeCategory(letter) is UnicodeCategory.Control or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator;

    /// <summary>Some Arabic marks for old printers pass for letters, and take no room either.</summary>
    static bool IsStacked(Letter letter) => Letter.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark
        || letter.Value is 0xFBBC or 0xFBC0 or (>= 0xFC5E and <= 0xFC63);

    /// <summary>A vowel that belongs to the letter, with room of its own.</summary>
    static bool IsBeside(Letter letter) => Letter.GetUnicodeCategory(letter) == UnicodeCategory.SpacingCombiningMark;

    static bool IsOfName(Letter letter) => letter.Value != Coloured && (Letter.IsLetterOrDigit(letter) || IsStacked(letter) || IsBeside(letter)
        || letter.Value is NonJoiner or Joiner or MongolianGap || Letter.GetUnicodeCategory(letter) == UnicodeCategory.ConnectorPunctuation);

    /// <summary>Direction marks, letters that are blank, other forms of the letter before, and those that each machine draws as it likes.</summary>
    static bool IsUnseen(Letter letter) => Letter.GetUnicodeCategory(letter) is UnicodeCategory.Format or UnicodeCategory.PrivateUse
        || letter.IsBmp && !Letter.IsWhiteSpace(letter) && Define.ForbiddenCharacters.Contains((char)letter.Value)
        || letter.Value is 0x34F or 0x17B4 or 0x17B5 or (>= 0x180B and <= 0x180F) or 0x2800 or (>= 0xFE00 and <= Coloured) or (>= 0xE0000 and < 0xE1000);

    /// <summary>
    /// Some scripts spell words with signs that join or part letters, or choose another form of one, and some pictures are put together
    /// from others. Anywhere else such a sign would only make a name that looks like another one.
    /// </summary>
    static bool Shapes(Letter unseen, Letter last) => unseen.Value switch
    {
        Coloured => !Letter.IsLetter(last),
        Joiner or NonJoiner => last.Value is (>= 0x620 and < 0x780) or (>= 0x900 and < 0xE00) || Letter.GetUnicodeCategory(last)
            is UnicodeCategory.NonSpacingMark or UnicodeCategory.OtherSymbol or UnicodeCategory.ModifierSymbol,
        >= 0x180B and <= 0x180F => last.Value is >= 0x1820 and < 0x18B0,
        >= 0xE0100 and < 0xE01F0 => last.Value is (>= 0x3400 and < 0xA000) or (>= 0xF900 and < 0xFB00) or (>= 0x20000 and < 0x40000),
        >= 0xE0020 and < 0xE0080 => last.Value is BlackFlag or (>= 0xE0020 and < 0xE007F),
        _ => false,
    };

    /// <summary>Never inside a character.</summary>
    static string Cut(string text, int longest) =>
        text.Length <= longest ? text : text[..StringInfo.ParseCombiningCharacters(text).Last(start => start <= longest)];
}
