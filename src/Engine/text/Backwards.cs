using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// Stores a text that runs from left to right as Arabic tables keep foreign words: last character first.
/// A label that draws from right to left then shows it as it should be read.
/// </summary>
static partial class Backwards
{
    /// <summary>
    /// An Arabic letter that is not drawn. It tells that a text is stored backwards already, also when it becomes part of another
    /// one.
    /// </summary>
    internal const string Stored = "\u061C";

    internal static string Store(string text) => string.Concat(LineEnd().Split(text).Select(part => LineEnd().IsMatch(part) ? part : StoreLine(part)));

    /// <summary>An Arabic text as people write it, with the foreign words, codes and numbers in it stored backwards.</summary>
    internal static string StoreForeign(string text) => Foreign().Replace(text, part => part.Value.StartsWith('<') ? part.Value : StoreLine(part.Value));

    static string StoreLine(string line)
    {
        var parts = Mark().Split(line);
        var open = new Stack<int>();
        for (var i = 0; i < parts.Length; i++)
            if (parts[i].StartsWith("</", StringComparison.Ordinal))
            {
                // What closes now stands in front, and so has to open.
                if (open.TryPop(out var opener)) (parts[opener], parts[i]) = (parts[i], parts[opener]);
            }
            else if (parts[i].StartsWith("<color", StringComparison.Ordinal) || parts[i].StartsWith("<size", StringComparison.Ordinal)) open.Push(i);
            else if (!Mark().IsMatch(parts[i])) parts[i] = Reverse(parts[i]);
        Array.Reverse(parts);
        return string.Concat(parts);
    }

    internal static string Reverse(string text)
    {
        var characters = text.ToCharArray();
        Array.Reverse(characters);
        return new string(characters);
    }

    /// <summary>Other texts are written as they are read, whatever the language.</summary>
    internal static bool IsFromTables(string text) => HasArabic(text) || text.Contains(Stored);

    internal static bool HasArabic(string text) => text.AsSpan().ContainsAnyInRange('\u061D', '\u06FF');

    /// <summary>Tags, which stay, and whatever is read from left to right in one go: "6–10", "@1/@2", "Red Fox".</summary>
    [GeneratedRegex(@"<[^>]*>|[+×-]?(?:@\d+|[A-Za-z0-9\u00C0-\u024F])+(?:(?:[.,:/–×+'’&-]|(?<=[A-Za-z]) (?=[A-Za-z]))(?:@\d+|[A-Za-z0-9\u00C0-\u024F])+)*%?")]
    private static partial Regex Foreign();

    [GeneratedRegex("(\n|<br>)")]
    private static partial Regex LineEnd();

    /// <summary>Tags and places for arguments, which keep their own order.</summary>
    [GeneratedRegex(@"(<[^>]*>|@\d+)")]
    private static partial Regex Mark();
}
