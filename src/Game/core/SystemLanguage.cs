namespace Game;

/// <summary>The language of the device, whatever language the game is played in.</summary>
public static class SystemLanguage
{
    public static bool IsTraditionalChinese =>
        Device.Culture.Name is "zh-TW" or "zh-HK" or "zh-MO" || Device.Culture.Name.StartsWith("zh-Hant", StringComparison.Ordinal);

    /// <summary>In English and one word: "German", "ChineseTraditional".</summary>
    public static string Name
    {
        get
        {
            if (Device.Language == "zh") return IsTraditionalChinese ? "ChineseTraditional" : "ChineseSimplified";
            var language = Device.Culture;
            while (language.Parent.Name != "") language = language.Parent;
            return language.EnglishName;
        }
    }
}
