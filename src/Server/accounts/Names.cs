namespace Server;

/// <summary>What players may call themselves, their creatures and their groups.</summary>
public static class Names
{
    /// <summary>The list of <see cref="BannedWords"/>.</summary>
    public static string Banned { get; set; } = "";

    public static string Read(Call call, int shortest, int longest, string key = "name")
    {
        var name = call.Body.Text(key);
        if (name.Length < shortest || name.Length > longest) throw Refusal.Wrong($"a name has {shortest} to {longest} characters");
        if (name.Any(Define.ForbiddenCharacters.Contains)) throw Refusal.Wrong("the name has invisible characters");
        return BannedWords.Allow(name, Banned) ? name : throw Refusal.Wrong("the name has a word that hurts others");
    }

    public static string ReadPlayer(Call call, string key) => Read(call, 3, 14, key);
}
