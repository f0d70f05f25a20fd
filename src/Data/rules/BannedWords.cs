using System.Text.RegularExpressions;

namespace Game;

/// <summary>What nobody shall be called.</summary>
public static class BannedWords
{
    /// <summary>Whether the name matches none of the patterns. There is one on each line, up to the first empty one.</summary>
    public static bool Allow(string name, string list)
    {
        var plain = name.Replace("-", "").Replace("_", "");
        return list.ReplaceLineEndings("\n").Split('\n').TakeWhile(line => line != "")
            .All(line => !Regex.IsMatch(plain, line, RegexOptions.IgnoreCase));
    }
}
