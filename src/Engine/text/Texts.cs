using System.Text.RegularExpressions;

namespace Engine;

/// <summary>The languages of the game and their tables of texts by key.</summary>
public static partial class Texts
{
    /// <summary>In the order by which the game numbers them.</summary>
    public static readonly IReadOnlyList<string> Languages =
    [
        "en", "ko", "ja", "zh-Hant", "de", "fr", "ar", "ru", "tr", "es", "it",
        "pt", "vi", "id", "th", "fil", "pt-BR", "pl", "uk", "hu", "sv", "cs",
    ];

    const string Arabic = "ar";

    public static string Language { get; private set; } = Languages[0];

    /// <summary>Texts arrive as they run from right to left; see <see cref="Label.RightToLeft"/>.</summary>
    public static bool IsArabic => Language == Arabic;

    /// <summary>Outlines fill up the small shapes of these scripts and are drawn thinner.</summary>
    internal static bool HasDenseScript => Language is "ar" or "th" or "zh-Hant" or "ja" or "ko";

    /// <summary>Only the words of a text with colours, sizes or pictures.</summary>
    public static string WithoutTags(string text) => Tags.Replace(text, "");

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tags { get; }

    public static void Select(int index)
    {
        Language = Languages[index];
        Fonts.Prefer(Language);
    }

    /// <summary>The table in the selected language; English stands in for what is not translated yet. None when there is no such table.</summary>
    public static Task<Dictionary<string, string>?> LoadAsync(string table)
    {
        var folder = Path.Combine(Assets.Root, "texts", table);
        var language = Language;
        return Task.Run(() =>
        {
            if (!Directory.Exists(folder)) return null;
            var texts = new Dictionary<string, string>();
            foreach (var name in new[] { Languages[0], language }.Distinct())
                if (Path.Combine(folder, name + ".csv") is var file && File.Exists(file))
                    foreach (var row in Csv.Read(File.ReadAllText(file)).Skip(1))
                        if (row is [var key, var text, ..] && text != "")
                            texts[key] = language == Arabic ? Store(text, name == language) : text;
            return texts;
        });
    }

    /// <summary>A text from elsewhere, such as a server's, in the form in which labels expect those of the tables.</summary>
    public static string Adopt(string text) => IsArabic ? Store(text, Backwards.HasArabic(text)) : text;

    static string Store(string text, bool isArabic) => isArabic ? Backwards.StoreForeign(text) : Backwards.Store(text) + Backwards.Stored;
}
