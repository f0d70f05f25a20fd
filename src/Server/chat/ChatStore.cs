using Microsoft.Data.Sqlite;
using Zorvik.Chat.Models;

namespace Server;

/// <summary>A place that a player had when a connection ended. Without an end the server was killed meanwhile.</summary>
public record ChatPlace(ChatSlot Slot, string Channel, DateTimeOffset? Ended);

/// <summary>Who a player is to the others in the chat.</summary>
public record ChatCard(string Name, TribeData? Tribe);

/// <summary>What was said, and where players were.</summary>
public class ChatStore(Database database, Archive archive)
{
    const int Kept = 100;

    static DateTimeOffset Time(long ticks) => new(ticks, TimeSpan.Zero);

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
        Time(database.Read(sql => sql.First("SELECT max(at) FROM chat_line WHERE channel = $1", row => row.IsDBNull(0) ? 0 : row.GetInt64(0), channel)));

    public Task Add(string channel, ChatMessage line) => database.Write(sql =>
    {
        sql.Execute("INSERT INTO chat_line VALUES ($1, $2, $3)", channel, line.timestamp.UtcTicks, Records.Write(line));
        sql.Execute("DELETE FROM chat_line WHERE channel = $1 AND at <= (SELECT at FROM chat_line WHERE channel = $1 ORDER BY at DESC LIMIT 1 OFFSET $2)",
            channel, Kept);
    });

    /// <summary>When each channel was last spoken in.</summary>
    public Dictionary<string, DateTimeOffset> LastLines() => database.Read(sql => sql.All(
        "SELECT channel, max(at) FROM chat_line GROUP BY channel", row => (Channel: row.GetString(0), At: Time(row.GetInt64(1)))))
            .ToDictionary(line => line.Channel, line => line.At);

    public List<ChatPlace> PlacesOf(string player) => database.Read(sql => sql.All("SELECT slot, channel, ended FROM chat_place WHERE player = $1",
        row => new ChatPlace((ChatSlot)row.GetInt32(0), row.GetString(1), row.IsDBNull(2) ? null : Time(row.GetInt64(2))), player));

    /// <summary>The connection of somebody who has deleted the account ends a moment later, and leaves no trace either.</summary>
    public Task Keep(string player, ChatPlace place) =>
        database.Write(sql => sql.Execute("INSERT OR REPLACE INTO chat_place SELECT $1, $2, $3, $4 WHERE EXISTS (SELECT 1 FROM player WHERE id = $1)",
            player, (int)place.Slot, place.Channel, place.Ended?.UtcTicks));

    public Task Forget(string player, ChatSlot slot) =>
        database.Write(sql => sql.Execute("DELETE FROM chat_place WHERE player = $1 AND slot = $2", player, (int)slot));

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
        sql.Execute("DELETE FROM chat_place WHERE player = $1", player);
        sql.Execute("DELETE FROM chat_report WHERE report ->> 'userId' = $1 OR report ->> 'reportedBy' = $1", player);
    }
}
