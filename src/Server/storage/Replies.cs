using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>Keeps answers for a day, so that a request that is sent again acts only once.</summary>
public class Replies(Database database)
{
    public Reply? Find(string identity, Guid key) =>
        database.Read(sql => sql.First("SELECT status, body FROM reply WHERE identity = $1 AND key = $2",
            row => new Reply(row.GetInt32(0), (byte[])row.GetValue(1)), identity, key.ToString()));

    public static void Save(SqliteConnection sql, string identity, Guid key, Reply reply, DateTimeOffset now)
    {
        sql.Execute("DELETE FROM reply WHERE at < $1", now.AddDays(-1).ToUnixTimeSeconds());
        sql.Execute("INSERT INTO reply VALUES ($1, $2, $3, $4, $5)",
            identity, key.ToString(), now.ToUnixTimeSeconds(), reply.Status, reply.Body);
    }

    /// <summary>When somebody was last answered.</summary>
    public static DateTimeOffset? Last(Database database) =>
        database.Read(sql => sql.First("SELECT at FROM reply ORDER BY rowid DESC",
            row => (DateTimeOffset?)DateTimeOffset.FromUnixTimeSeconds(row.GetInt64(0))));

    public static void Forget(SqliteConnection sql, string identity) => sql.Execute("DELETE FROM reply WHERE identity = $1", identity);
}
