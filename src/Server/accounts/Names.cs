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
        var name = Read(call, Define.ShortestPlayerName, key);
        if (name.Any(Define.ForbiddenCharacters.Contains)) throw Refusal.Wrong("the name has invisible characters");
        return BannedWords.Allow(name, Banned) ? name : throw Refusal.Wrong("the name has a word that hurts others");
    }
}
