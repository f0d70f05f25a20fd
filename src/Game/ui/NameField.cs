using System.Text.RegularExpressions;

namespace Game;

/// <summary>Names that players give have letters of any script, digits and underscores. Anything else vanishes as it is typed.</summary>
public static partial class NameField
{
    public const int Longest = 14;

    [GeneratedRegex(@"[^\w\d]")]
    private static partial Regex NoLetter { get; }

    public static void TakeNames(this TextInput field, IReadOnlyList<char>? forbidden = null)
    {
        field.Limit = Longest;
        field.Changed += text => field.SetQuietly(Clean(text, forbidden));
    }

    public static string Clean(string text, IReadOnlyList<char>? forbidden = null) =>
        string.Concat(NoLetter.Replace(text, "").Where(letter => forbidden?.Contains(letter) != true));
}
