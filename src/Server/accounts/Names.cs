namespace Server;

/// <summary>What players may call themselves, their creatures and their groups.</summary>
public static class Names
{
    public static string Read(Call call, int shortest, int longest, string key = "name")
    {
        var name = call.Body.Text(key);
        if (name.Length < shortest || name.Length > longest) throw Refusal.Wrong($"a name has {shortest} to {longest} characters");
        return name.Any(Define.ForbiddenCharacters.Contains) ? throw Refusal.Wrong("the name has invisible characters") : name;
    }

    public static string ReadPlayer(Call call, string key) => Read(call, 3, 14, key);
}
