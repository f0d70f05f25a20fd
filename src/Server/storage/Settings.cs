using System.Security.Cryptography;

namespace Server;

/// <summary>Keys that the server made for itself at its first start.</summary>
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

    static async Task<string> Keep(Database database, string name, Func<string> make)
    {
        await database.Write(sql => sql.Execute("INSERT OR IGNORE INTO setting VALUES ($1, $2)", name, make()));
        return database.Read(sql => sql.First("SELECT value FROM setting WHERE name = $1", row => row.GetString(0), name))!;
    }
}
