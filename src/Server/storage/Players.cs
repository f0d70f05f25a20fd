using System.Collections.Concurrent;
using System.Data;
using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>Finds and stores players.</summary>
public class Players(Database database)
{
    const string Columns = "SELECT document, notes, identity, ban, version, sum, id FROM player";
    const int MostKept = 200;

    /// <summary>
    /// Those who were here last, since most requests come from somebody who was here a moment ago and reading a record
    /// takes longer than all the rest. Each is handed to one request, and comes back when it is stored.
    /// </summary>
    readonly ConcurrentDictionary<string, PlayerDocument> _recent = [];

    /// <summary>Reading all players takes seconds, so each is read once, and again only when somebody has stored it since.</summary>
    readonly ConcurrentDictionary<string, (long Version, Standing? Seen)> _standings = [];

    PlayerDocument Read(IDataRecord row)
    {
        var (document, notes, identity, ban, version) = (row.GetString(0), row.GetString(1), row.TextOrNull(2), row.GetInt32(3), row.GetInt64(4));
        if (RowSum.Fits(document, notes, row.GetString(5))) return new(document, notes, identity, ban, version);
        // The row is damaged. The next request that is stored heals it.
        return database.SafeCopy.Find(row.GetString(6)) is var (kept, keptNotes, at)
            ? new(kept, keptNotes, identity, ban, version, restoredFrom: at)
            : new(document, IsReadable(notes) ? notes : "{}", identity, ban, version);
    }

    /// <summary>A herd is worth more than what we have noted about it.</summary>
    static bool IsReadable(string notes)
    {
        try
        {
            return Json.Read<PlayerNotes>(notes) is not null;
        }
        catch (Newtonsoft.Json.JsonException)
        {
            return false;
        }
    }

    public PlayerDocument? Find(string id) => database.Read(sql =>
        _recent.TryRemove(id, out var known) && IsCurrent(sql, known) ? known : sql.First($"{Columns} WHERE id = $1", ReadIfPossible, id));

    static bool IsCurrent(SqliteConnection sql, PlayerDocument known) => sql.First(
        "SELECT 1 FROM player WHERE id = $1 AND version = $2 AND ban = $3", _ => true, known.Player.Id, known.Version, known.Ban);

    /// <summary>Remembers a player who has just been stored as this text.</summary>
    public void Keep(PlayerDocument document, PlayerText text)
    {
        document.Accept(text);
        if (_recent.Count >= MostKept) _recent.Clear();
        _recent[document.Player.Id] = document;
    }

    /// <summary>The first record takes longest to read and write, and whoever has started this server signs in in a moment.</summary>
    public void WarmUp() => database.Read(sql => sql.First(Columns, ReadIfPossible))?.Write();

    public PlayerDocument? FindOf(string identity) =>
        database.Read(sql => sql.First($"{Columns} WHERE identity = $1", ReadIfPossible, identity));

    /// <summary>Null also for somebody who may not play.</summary>
    public string? IdentityOf(string id) =>
        database.Read(sql => sql.First("SELECT identity FROM player WHERE id = $1 AND ban = 0", row => row.TextOrNull(0), id));

    public string? IdOfCode(string code) =>
        database.Read(sql => sql.First("SELECT id FROM player WHERE invite_code = $1 AND ban = 0", row => row.GetString(0), code));

    /// <summary>Of all who may play, as stored.</summary>
    public IReadOnlyList<Standing> Standings() =>
    [
        .. database.Read(sql => sql.All("SELECT id, version FROM player WHERE identity IS NOT NULL AND ban = 0", row => (row.GetString(0), row.GetInt64(1))))
            .Select(Look).OfType<Standing>(),
    ];

    Standing? Look((string Id, long Version) row)
    {
        if (_standings.TryGetValue(row.Id, out var known) && known.Version == row.Version) return known.Seen;
        var player = database.Read(sql => sql.First($"{Columns} WHERE id = $1", ReadIfPossible, row.Id));
        return (_standings[row.Id] = (row.Version, player is null ? null : Standing.Of(player))).Seen;
    }

    /// <summary>Whoever is damaged and in no copy is gone, but keeps nobody else from playing.</summary>
    PlayerDocument? ReadIfPossible(IDataRecord row)
    {
        try
        {
            return Read(row);
        }
        catch (Exception fault) when (fault is JsonException or Newtonsoft.Json.JsonException)
        {
            DataLog.Error($"Player {row.GetString(6)} cannot be read: {fault.Message}");
            return null;
        }
    }

    /// <summary>
    /// Makes the texts at once, so that the one who writes for everybody only writes. The change itself fails with
    /// <see cref="ChangedMeanwhile"/> when somebody else stored this player after it was read.
    /// </summary>
    public static Action<SqliteConnection> Save(PlayerDocument document, PlayerText after)
    {
        // Many requests only ask.
        if (after.IsSame(document.Stored)) return _ => { };
        var (player, version, text) = (document.Player, document.Version, Difference.Join(after.Members));
        var sum = RowSum.Of(text, after.Notes);
        return sql =>
        {
            // Somebody whom nobody can read begins anew.
            if (version == 0) sql.Execute("DELETE FROM player WHERE (id = $1 OR identity = $2) AND NOT json_valid(document)", player.Id, document.Identity);
            var rows = version == 0
                ? sql.Execute(
                    "INSERT INTO player (id, identity, name, device, invite_code, document, notes, sum, version) VALUES ($1, $2, $3, $4, $5, $6, $7, $8, 1)",
                    player.Id, document.Identity, player.UserName, player.DeviceId, player.InviteCode, text, after.Notes, sum)
                : sql.Execute(
                    "UPDATE player SET name = $2, device = $3, document = $4, notes = $5, sum = $7, version = version + 1 WHERE id = $1 AND version = $6",
                    player.Id, player.UserName, player.DeviceId, text, after.Notes, version, sum);
            if (rows == 0) throw new ChangedMeanwhile();
        };
    }

    public static void Delete(SqliteConnection sql, string id) => sql.Execute("DELETE FROM player WHERE id = $1", id);
}

/// <summary>Two requests changed one player at once; the later one has to look again.</summary>
public class ChangedMeanwhile : Exception;
