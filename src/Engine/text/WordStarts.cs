namespace Engine;

/// <summary>Where words begin in scripts that may break anywhere.</summary>
static class WordStarts
{
    /// <summary>One such letter between two others that mean something ends a word. Any other belongs to both, as in a compound verb.</summary>
    const string Particles = "のをがはにへとでもや";

    /// <summary>
    /// After a blank, also an invisible one, and in Japanese where the small words that end a phrase have ended, or a sentence. Few breaks of this kind
    /// are wrong, and no dictionary is needed.
    /// </summary>
    internal static bool At(string text, int place)
    {
        var (before, after) = (text[place - 1], text[place]);
        if (before is ' ' or '\u200B') return true;
        if (IsClosing(after)) return false;
        if (IsClosing(before)) return !char.IsAscii(before);
        if (!IsHiragana(before) || IsHiragana(after) || after == ' ') return false;
        // Politeness stands in front of its word.
        if (before is 'お' or 'ご') return false;
        return place < 2 || IsHiragana(text[place - 2]) || Particles.Contains(before);
    }

    static bool IsHiragana(char letter) => letter is >= '\u3041' and <= '\u309F';

    static bool IsClosing(char letter) => letter is '、' or '。' or '！' or '？' or '：' or '」' or '）' or '…' || char.IsAscii(letter) && char.IsPunctuation(letter);
}
