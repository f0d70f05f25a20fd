using System.Text.RegularExpressions;

namespace Game;

/// <summary>Every text that the player sees, by its key, in one of 22 languages.</summary>
public partial class TextManager
{
    const int Arabic = 6;
    const string LineEnd = "<br>";

    /// <summary>Device languages that start the game in their own; all others start in English.</summary>
    static readonly Dictionary<string, int> DeviceLanguages = new()
    {
        ["ko"] = 1, ["ja"] = 2, ["de"] = 4, ["fr"] = 5, ["ar"] = Arabic, ["ru"] = 7, ["tr"] = 8, ["es"] = 9, ["it"] = 10,
        ["pt"] = 11, ["vi"] = 12, ["id"] = 13, ["th"] = 14, ["uk"] = 18, ["hu"] = 19, ["sv"] = 20, ["cs"] = 21,
    };

    readonly Dictionary<string, string> _cachedTexts = [];

    /// <summary>The language is chosen; its table may still be on its way.</summary>
    public bool IsInitialized { get; private set; }

    public int LangIndex { get; private set; }

    public bool IsArabic { get; private set; }

    [GeneratedRegex("[\u0600-\u06FF]+")]
    private static partial Regex ArabicLetters { get; }

    public void Init()
    {
        if (Settings.LanguageIndex < 0) Settings.LanguageIndex = StartLanguage();
        Select(Math.Clamp(Settings.LanguageIndex, 0, Texts.Languages.Count - 1));
        IsInitialized = true;
    }

    static int StartLanguage() => SystemLanguage.IsTraditionalChinese ? 3 : DeviceLanguages.GetValueOrDefault(Device.Language);

    void Select(int index)
    {
        LangIndex = index;
        IsArabic = index == Arabic;
        Texts.Select(index);
    }

    public async Task InitializeAsync(string tableName)
    {
        var table = await Texts.LoadAsync(tableName);
        if (table == null)
        {
            Log.Error($"Localization 테이블 '{tableName}'을 찾을 수 없습니다.");
            return;
        }
        foreach (var (key, text) in table) _cachedTexts[key] = text;
        Log.Info($"'{tableName}' 테이블 키 {table.Count}개 로드 완료");
    }

    /// <summary>The whole game starts again in the new language.</summary>
    public void ChangeLanguage(int langIndex)
    {
        _cachedTexts.Clear();
        Settings.LanguageIndex = langIndex;
        Select(langIndex);
        Managers.GameRestart();
    }

    public bool HasText(string key) => _cachedTexts.ContainsKey(key);

    public string GetText(string type) => _cachedTexts.GetValueOrDefault(type) ?? $"Missing translation for “{type}”";

    /// <summary>Puts the arguments in the places marked @1, @2 and so on.</summary>
    public string GetDynamicText(string type, params string[] contents) => Fill(type, [.. contents.Select(Embed)]);

    public string GetDynamicTextWithColor(string type, params (string Text, Color Color)[] contents) =>
        Fill(type, [.. contents.Select(c => Embed(c.Text).In(c.Color))]);

    string Fill(string type, string[] arguments)
    {
        var text = GetText(type);
        for (var i = 0; i < arguments.Length; i++) text = text.Replace($"@{i + 1}", arguments[i]);
        return text;
    }

    /// <summary>
    /// A word as it has to stand within a translated text: where that runs from right to left, numbers and Latin names are stored
    /// backwards.
    /// </summary>
    public string Embed(string argument) => IsArabic && !ArabicLetters.IsMatch(argument)
        ? string.Join(LineEnd, argument.Split(LineEnd).Select(line => Turn(TextUtils.GetReverseSting(line))))
        : argument;

    /// <summary>Brackets look the other way where text runs from right to left, and so do those that are stored backwards.</summary>
    static string Turn(string text) => string.Concat(text.Select(character => "()[]".IndexOf(character) is var i and >= 0 ? ")(]["[i] : character));
}
