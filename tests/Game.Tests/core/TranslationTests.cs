using System.Text.RegularExpressions;
using Engine;

namespace Game.Tests;

/// <summary>Whoever changes an English text learns here who else has to hear of it: tools/Texts/translate.py.</summary>
public partial class TranslationTests
{
    static readonly string _folder = Path.Combine(Assets.Root, "texts", "TextScript");

    static readonly Dictionary<string, string> _english = Read("en");

    public static TheoryData<string> Others => [.. Texts.Languages.Skip(1)];

    static Dictionary<string, string> Read(string language) =>
        Csv.Read(File.ReadAllText(Path.Combine(_folder, language + ".csv"))).Skip(1).Where(row => row.Count > 1).ToDictionary(row => row[0], row => row[1]);

    [GeneratedRegex(@"@\d+|<[^>]*>|%")]
    private static partial Regex Marks { get; }

    static string MarksOf(string text) => string.Join(' ', Marks.Matches(text).Select(mark => mark.Value).Order());

    [Theory]
    [MemberData(nameof(Others))]
    public void Every_text_is_there_in_its_own_words_and_with_all_its_places(string language)
    {
        var texts = Read(language);
        Assert.Empty(_english.Keys.Except(texts.Keys));
        Assert.Empty(texts.Keys.Except(_english.Keys));
        Assert.Empty(_english.Where(entry => MarksOf(entry.Value) != MarksOf(texts[entry.Key])).Select(entry => entry.Key));
        Assert.Empty(_english.Where(entry => entry.Value == texts[entry.Key] && entry.Value.Split(' ').Length > 3).Select(entry => entry.Key));
    }
}
