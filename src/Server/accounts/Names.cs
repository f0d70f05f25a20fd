namespace Server;

/// <summary>What players may call themselves, their creatures and their groups.</summary>
public static class Names
{
    /// <summary>The list of <see cref="BannedWords"/>.</summary>
    public static string Banned { get; set; } = "";

    /// <summary>Creatures and groups may be called any word. No screen checks it, and a refusal would end the game.</summary>
    public static string Read(Call call, int shortest, string key = "name")
    {
        // Another version of the game may let somebody type what this one does not.
        var name = Writing.Name(call.Body.Text(key));
        return name.Length >= shortest && name.Length <= Define.LongestName
            ? name
            : throw Refusal.Wrong($"a name has {shortest} to {Define.LongestName} letters and digits");
    }

    public static string ReadPlayer(Call call, string key)
    {
        var name = Read(call, Define.ShortestPlayerName, key);
        return BannedWords.Allow(name, Banned) ? name : throw Refusal.Wrong("the name has a word that hurts others");
    }
}
