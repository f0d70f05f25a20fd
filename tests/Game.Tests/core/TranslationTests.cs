using System.Text.RegularExpressions;
using Engine;

namespace Game.Tests;

/// <summary>Whoever changes an English text learns here who else has to hear of it: tools/Texts/translate.py.</summary>
public partial class TranslationTests
{
    static readonly string _folder = Path.Combine(Assets.Root, "texts", "TextScript");

    static readonly Dictionary<string, string> _english = Read("en");

    static Dictionary<string, string> Read(string language) =>
        Csv.Read(File.ReadAllText(Path.Combine(_folder, language + ".csv"))).Skip(1).Where(row => row.Count > 1).ToDictionary(row => row[0], row => row[1]);

    [GeneratedRegex(@"@\d+|<[^>]*>|%")]
    private static partial Regex Marks { get; }

    static string MarksOf(string text) => string.Join(' ', Marks.Matches(text).Select(mark => mark.Value).Order());

    static string? FaultOf(string? english, string? other) =>
        other == null ? "is missing"
        : english == null ? "is no longer needed"
        : MarksOf(english) != MarksOf(other) ? "has other marks"
        : english == other && english.Split(' ').Length > 3 ? "is still English"
        : null;

    [Fact]
    public void Every_text_is_there_in_its_own_words_and_with_all_its_places()
    {
        var faults =
            from language in Texts.Languages.Skip(1)
            let texts = Read(language)
            from key in _english.Keys.Union(texts.Keys)
            let fault = FaultOf(_english.GetValueOrDefault(key), texts.GetValueOrDefault(key))
            where fault != null
            group language by $"{key} {fault}" into same
            select $"{same.Key} in {string.Join(' ', same)}";
        var first = string.Join('\n', faults.Take(10));
        Assert.True(first == "", first);
    }
}
