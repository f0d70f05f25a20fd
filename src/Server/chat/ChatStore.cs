using Microsoft.Data.Sqlite;
using Zorvik.Chat.Models;

namespace Server;

/// <summary>Who a player is to the others in the chat.</summary>
public record ChatCard(string Name, TribeData? Tribe);

/// <summary>What was said.</summary>
public class ChatStore(Database database, Archive archive)
{
    const int Kept = 100;

    /// <summary>Only name and tribe, since a whole record can be large.</summary>
    public ChatCard? CardOf(string player)
    {
        var card = database.Read(sql => sql.First("SELECT name, json_extract(document, '$.TribeId') FROM player WHERE id = $1 AND ban = 0",
            row => (Name: row.GetString(0), Tribe: row.TextOrNull(1)), player));
        if (card.Name is null) return null;
        var tribe = string.IsNullOrEmpty(card.Tribe) ? null : (archive.Shared.Find(typeof(Tribe), card.Tribe)?.Content as Tribe)?.Data;
        return new ChatCard(card.Name, tribe?.Members?.ContainsKey(player) == true ? tribe : null);
    }

    /// <summary>A player, also one who may not play, or a neighbour.</summary>
    public bool Knows(string id) => Belonging.FindUser(new Desk(archive), id, TimeManager.CurrentTime) is not null;

    public HashSet<string> MembersOf(string tribe) => archive.Shared.Find(typeof(Tribe), tribe)?.Content is Tribe found ? [.. found.Members.Keys] : [];

    public List<ChatMessage> Since(string channel, DateTimeOffset time) => database.Read(sql => sql.All(
        "SELECT line FROM chat_line WHERE channel = $1 AND at > $2 ORDER BY at", row => Json.Read<ChatMessage>(row.GetString(0)), channel, time.UtcTicks));

    public DateTimeOffset LastOf(string channel) =>
        new(database.Read(sql => sql.First("SELECT max(at) FROM chat_line WHERE channel = $1", row => row.IsDBNull(0) ? 0 : row.GetInt64(0), channel)), TimeSpan.Zero);

    public Task Add(string channel, ChatMessage line) => database.Write(sql =>
    {
        sql.Execute("INSERT INTO chat_line VALUES ($1, $2, $3)", channel, line.timestamp.UtcTicks, Records.Write(line));
        sql.Execute("DELETE FROM chat_line WHERE channel = $1 AND at <= (SELECT at FROM chat_line WHERE channel = $1 ORDER BY at DESC LIMIT 1 OFFSET $2)",
            channel, Kept);
    });

    /// <summary>False when the same player has reported the same before.</summary>
    public async Task<bool> Add(ChatReport report, DateTimeOffset now)
    {
        var isNew = false;
        await database.Write(sql => isNew = sql.Execute("""
            INSERT INTO chat_report SELECT $1, $2 WHERE NOT EXISTS (SELECT 1 FROM chat_report
                WHERE report ->> 'userId' = $3 AND report ->> 'reportedBy' = $4 AND report ->> 'message' IS $5)
            """, now.UtcTicks, Records.Write(report), report.userId, report.reportedBy, report.message) > 0);
        return isNew;
    }

    /// <summary>Nothing that they said or was said of them stays of players who leave for good.</summary>
    public static void Delete(SqliteConnection sql, string player)
    {
        sql.Execute("DELETE FROM chat_line WHERE json_extract(line, '$.userid') = $1", player);
        sql.Execute("DELETE FROM chat_report WHERE report ->> 'userId' = $1 OR report ->> 'reportedBy' = $1", player);
    }
}
