using System.Text.RegularExpressions;

namespace Server;

/// <summary>What players may call themselves, their creatures and their groups.</summary>
public static partial class Names
{
    /// <summary>The list of <see cref="BannedWords"/>.</summary>
    public static string Banned { get; set; } = "";

    /// <summary>The game lets nothing else be typed: a mark would be at work in others' texts.</summary>
    [GeneratedRegex(@"^\w+\z")]
    private static partial Regex Letters { get; }

    /// <summary>Creatures and groups may be called any word. No screen checks it, and a refusal would end the game.</summary>
    public static string Read(Call call, int shortest, string key = "name")
    {
        var name = call.Body.Text(key);
        return name.Length >= shortest && name.Length <= Define.LongestName && Letters.IsMatch(name)
            ? name
            : throw Refusal.Wrong($"a name has {shortest} to {Define.LongestName} letters and digits");
    }

    public static string ReadPlayer(Call call, string key)
    {
        // Another version of the game may let somebody type a mark that nobody sees.
        var name = string.Concat(Read(call, Define.ShortestPlayerName, key).Where(letter => !Define.ForbiddenCharacters.Contains(letter))).WithoutTowers();
        if (name.Length < Define.ShortestPlayerName) throw Refusal.Wrong("most of the name is invisible");
        return BannedWords.Allow(name, Banned) ? name : throw Refusal.Wrong("the name has a word that hurts others");
    }
}
