using System.Security.Cryptography;

namespace Server;

/// <summary>What the server keeps for itself: the keys that it made at its first start, and where it was the last time.</summary>
public static class Settings
{
    /// <summary>The key that signs tokens.</summary>
    public static Task<string> TokenKey(Database database) =>
        Keep(database, "token_key", () => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32)));

    /// <summary>The key that every request to the game API carries: that of the environment, else one of our own.</summary>
    public static async Task<string> ApiKey(Database database) =>
        Environment.GetEnvironmentVariable("ZORVIK_API_KEY") is { Length: > 0 } key
            ? key
            : await Keep(database, "api_key", () => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16)));

    public static int[] Ports(Database database) => Json.Read<int[]>(Read(database, "ports") ?? "[]")!;

    public static Task KeepPorts(Database database, IEnumerable<int> ports) => database.Write(sql =>
        sql.Execute("INSERT INTO setting VALUES ('ports', $1) ON CONFLICT DO UPDATE SET value = $1 WHERE value <> $1", $"[{string.Join(',', ports)}]"));

    static async Task<string> Keep(Database database, string name, Func<string> make)
    {
        await database.Write(sql => sql.Execute("INSERT OR IGNORE INTO setting VALUES ($1, $2)", name, make()));
        return Read(database, name)!;
    }

    static string? Read(Database database, string name) =>
        database.Read(sql => sql.First("SELECT value FROM setting WHERE name = $1", row => row.GetString(0), name));
}
