using System.Globalization;
using System.Text.RegularExpressions;

namespace Game;

/// <summary>Turns values into the words and numbers that players read.</summary>
public static partial class TextUtils
{
    public const string REDCOLOR = "#FF9A8A", GREENCOLOR = "#A6F07C", YELLOWCOLOR = "#FFDD1C", BLUECOLOR = "#1CC4FF", ORANGECOLOR = "#FFAB43";

    [GeneratedRegex("^[a-zA-Z0-9_-]{3,15}\\z")]
    private static partial Regex NickName { get; }

    public static bool CheckNickName(string str) => NickName.IsMatch(str);

    public static bool CheckBanWord(string str) => BannedWords.Allow(str, Assets.Text("texts/badwords.txt"));

    /// <summary>What others have written, to stand in a text with marks and be none itself.</summary>
    public static string Unmarked(string written)
    {
        var text = written.Replace('<', '‹');
        // In an Arabic game such a text runs from left to right, whatever it holds.
        return Words.IsArabic ? ArabicWords.Replace(text, words => GetReverseSting(words.Value)) : text;
    }

    [GeneratedRegex("[\u0600-\u06FF]+(?:[\\s_]+[\u0600-\u06FF]+)*")]
    private static partial Regex ArabicWords { get; }

    // --- Numbers

    public static string FormatNumberWithUnits(long number) => number switch
    {
        > 999_999_999 => $"{number / 1_000_000_000}B",
        > 999_999 => $"{number / 1_000_000}M",
        >= 1000 => $"{number / 1000}K",
        _ => $"{number}",
    };

    /// <summary>A share as a percentage, without the noise of its last bits.</summary>
    public static string FormatPercent(float share) => $"{(decimal)(share * 100)}%";

    /// <summary>Thousands with one decimal.</summary>
    public static string FormatNumberWithUnits2(long number) =>
        number is >= 1000 and <= 999_999 ? $"{Math.Round(number / 1000m, 1):0.#}K" : FormatNumberWithUnits(number);

    public static string FormatWithCommas(double value) => Math.Truncate(value).ToString("N0", CultureInfo.CurrentCulture);

    public static string Number09ToRoman(int number)
    {
        string[] roman = ["I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX", "X"];
        return roman.ElementAtOrDefault(number - 1) ?? $"{number}";
    }

    // --- Names

    public static string GetCollectionType(Define.CollectionTierType tier) =>
        Enum.IsDefined(tier) ? tier.ToString().ToLowerInvariant() : "";

    public static string GetLanguage(int index) =>
        index == Define.AllLanguageIndex ? Words.GetText("all_languages") : Define.Languages[index];

    public static string GetReverseSting(string str)
    {
        var characters = str.ToCharArray();
        Array.Reverse(characters);
        return new string(characters);
    }

    /// <summary>"-" as long as the store does not know the product.</summary>
    public static string GetProductLocalPrice(string iapKey) => IAPManager.GetProduct(iapKey)?.LocalPrice ?? "-";

    // --- Labels

    /// <summary>Counts from one number to the other; a count that still runs on the label ends.</summary>
    public static Tween UINumberTween(Label text, long start, long end, float duration, string format = "%d", bool ts = false)
    {
        if (string.IsNullOrEmpty(format)) format = "%d";
        (start, end) = (Math.Max(0, start), Math.Max(0, end));
        void Write(double progress)
        {
            var value = (long)Math.Round(start + (end - start) * progress);
            text.Text = format.Replace("%d", ts ? $"{value:#,##0}" : $"{value}");
        }

        Tweens.KillTag((text, "number"));
        Write(0);
        return Tweens.Value(text, duration, value => Write(value)).Ease(Ease.Linear).Tag((text, "number"));
    }

    /// <summary>Shows the next tip and puts the picture above its first line.</summary>
    public static void SetTipTextAndPosition(Label text, SceneObject tipImage, int rangeIndex)
    {
        const float Gap = 45;
        var tips = Define.TipStringDic[rangeIndex];
        var index = Settings.LoadingTipIndex;
        Settings.LoadingTipIndex = index + 1 >= tips.Count ? 0 : index + 1;
        text.Say(Util.SafeGet(tips, index));

        var corner = text.Object.ToWorld(new Vector3(text.FirstCorner, 0));
        tipImage.Position = new Vector3(0, corner.Y + text.GreatestHeight + Gap, corner.Z);
        if (tipImage.Rect is { } rect) rect.AnchoredPosition = rect.AnchoredPosition with { X = 0 };
    }
}
