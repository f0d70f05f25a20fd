using Microsoft.Data.Sqlite;

namespace Benchmarks;

/// <summary>What one player asks about all others, where very many play.</summary>
static class Strangers
{
    const int Players = 10_000, Budget = 50;

    static readonly (string What, string Path, object Body)[] _questions =
    [
        ("a friend found by name", "tribe/search-users", new { name = "Friend 77" }),
        ("all who could come to a tribe", "tribe/search-users", new { name = "" }),
        ("the profile of another player", "user/get-user", new { id = "player-77" }),
        ("a ranking", "user/leaderBoard", new { type = 0 }),
        ("the first of all rankings", "user/leaderBoard-tops", new { }),
        ("tribes to join", "tribe/recommend", new { language = 99 }),
    ];

    internal static async Task Run(string dataFolder, Crowd.Player asking)
    {
        using (var file = new SqliteConnection($"Data Source={Path.Combine(dataFolder, "game.db")};Pooling=False")) Fill(file);
        foreach (var (what, path, body) in _questions)
        {
            var times = new List<double>();
            for (var i = 0; i <= Measure.Repeats; i++) times.Add(await asking.Time(path, body));
            times.RemoveAt(0);
            times.Sort();
            Measure.Below($"server: {what}, with {Players:N0} players", times[times.Count / 2], Budget);
        }
    }

    /// <summary>All have the record of the first, under names of their own.</summary>
    static void Fill(SqliteConnection file)
    {
        file.Open();
        using var command = file.CreateCommand();
        command.CommandText = $"""
            WITH RECURSIVE number (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM number WHERE n < {Players})
            INSERT INTO player (id, identity, name, version, notes, document)
            SELECT 'player-' || n, 'identity-' || n, 'Friend ' || n, 1, notes,
                json_set(document, '$.Id', 'player-' || n, '$.UserName', 'Friend ' || n, '$.Record.BestLevel', n)
            FROM number, (SELECT * FROM player LIMIT 1);
            """;
        command.ExecuteNonQuery();
    }
}
