using System.Globalization;
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// The last copy of the data file that read well. It takes the place of a file that is damaged, and lends single rows. An
/// orderly end seals both files, so that at the next start even one changed byte shows.
/// </summary>
public sealed class SafeCopy(string file)
{
    static readonly string[] Parts = ["", "-wal", "-shm"];

    /// <summary>Rows with a check sum: what it covers, and what names one of them.</summary>
    sealed record Rows(string Table, string Content, string Key);

    static readonly Rows[] _summed =
        [new("player", "document, notes", "id, ''"), new("shared", "document, ''", "kind, id"), new("field", "records, notes", "field, id")];

    readonly string _copy = file + ".copy", _seal = file + ".seal";

    // --- Before the file is opened

    /// <summary>Sees to it that the file can be used. Says from when it is, if the copy had to take its place.</summary>
    public DateTimeOffset? Heal()
    {
        var (sum, copySum) = File.Exists(_seal) && File.ReadAllText(_seal).Split() is [var one, var other] ? (one, other) : ("", "");
        // From now on the file changes.
        File.Delete(_seal);
        if (sum != "" && SumOf(file) == sum) return null;
        if (copySum != "" && SumOf(_copy) == copySum) return TakeCopy();
        // Single rows are mended later, for which nobody else has to go back.
        return Reads(file, eachRow: false) || !Reads(_copy) ? null : TakeCopy();
    }

    DateTimeOffset? TakeCopy()
    {
        // On a full disk this fails before anything has moved.
        var fresh = file + ".new";
        File.Copy(_copy, fresh, overwrite: true);
        // Somebody who knows more may still find something in what is damaged.
        foreach (var part in Parts)
            if (new FileInfo(file + part) is { Exists: true, Length: > 0 }) File.Move(file + part, file + ".broken" + part, overwrite: true);
        File.Move(fresh, file, overwrite: true);
        using var connection = Open(file);
        return connection.First("SELECT value FROM setting WHERE name = 'copied_at'", row => row.GetString(0)) is { } at
            ? DateTimeOffset.Parse(at, CultureInfo.InvariantCulture) : null;
    }

    /// <summary>Throws away the damaged file that a copy has replaced.</summary>
    public void DropBroken()
    {
        foreach (var part in Parts) File.Delete(file + ".broken" + part);
    }

    static string? SumOf(string path)
    {
        if (!File.Exists(path)) return null;
        using var content = File.OpenRead(path);
        return Convert.ToHexStringLower(SHA256.HashData(content));
    }

    static SqliteConnection Open(string path)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = path, Mode = SqliteOpenMode.ReadOnly, Pooling = false,
        }.ToString());
        connection.Open();
        return connection;
    }

    /// <summary>A world is in it, and all players and things of that world can be read. Throws when nobody can say so just now.</summary>
    static bool Reads(string path, bool eachRow = true)
    {
        if (!File.Exists(path)) return false;
        try
        {
            using var connection = Open(path);
            return connection.First("PRAGMA quick_check", row => row.GetString(0)) == "ok"
                && connection.First("SELECT count(*) FROM setting", row => row.GetInt32(0)) > 0
                && (!eachRow || _summed.All(rows => FindDamaged(connection, rows).Count == 0));
        }
        catch (SqliteException fault) when (fault.IsDamage)
        {
            return false;
        }
    }

    sealed record Row(object One, object Other, string Sum, string Stored);

    static List<Row> Read(SqliteConnection connection, Rows rows) => connection.All(
        $"SELECT {rows.Content}, sum, {rows.Key} FROM {rows.Table}", row => new Row(row.GetValue(3), row.GetValue(4), RowSum.Of(row), row.GetString(2)));

    /// <summary>Rows that are not what they were. Files of earlier versions have fewer sums.</summary>
    static List<Row> FindDamaged(SqliteConnection connection, Rows rows) =>
        connection.First("SELECT count(*) FROM pragma_table_info($1) WHERE name = 'sum'", row => row.GetInt32(0), rows.Table) == 0 ? []
            : Read(connection, rows).FindAll(row => row.Stored != "" && row.Stored != row.Sum);

    // --- While it is open

    /// <summary>
    /// Damaged rows of the tribe map and of what players share come back as they were last. Players do so one by one, when they
    /// come, and hear of it. What no copy knows stays, since most of it may still be read.
    /// </summary>
    public void Mend(SqliteConnection connection)
    {
        foreach (var rows in _summed.Where(rows => rows.Table != "player"))
            try
            {
                if (FindDamaged(connection, rows) is { Count: > 0 } damaged && File.Exists(_copy)) TakeRows(connection, rows, damaged);
                Stamp(connection, rows);
            }
            catch (SqliteException fault)
            {
                DataLog.Error($"The {rows.Table} table is damaged: {fault.Message}");
            }
    }

    void TakeRows(SqliteConnection connection, Rows rows, List<Row> damaged)
    {
        connection.Execute("ATTACH $1 AS kept", _copy);
        try
        {
            foreach (var row in damaged)
                connection.Execute($"INSERT OR REPLACE INTO {rows.Table} SELECT * FROM kept.{rows.Table} WHERE ({rows.Key}) = ($1, $2)", row.One, row.Other);
        }
        catch (SqliteException)
        {
            // The copy is of an earlier version, or damaged itself.
        }
        finally
        {
            connection.Execute("DETACH kept");
        }
    }

    /// <summary>What stands there now counts, or no copy would ever read well again.</summary>
    static void Stamp(SqliteConnection connection, Rows rows)
    {
        if (Read(connection, rows).FindAll(row => row.Stored != row.Sum) is not { Count: > 0 } others) return;
        using var transaction = connection.BeginTransaction();
        foreach (var row in others) connection.Execute($"UPDATE {rows.Table} SET sum = $3 WHERE ({rows.Key}) = ($1, $2)", row.One, row.Other, row.Sum);
        transaction.Commit();
    }

    /// <summary>Replaces the last copy only by one that reads well.</summary>
    public void Make(SqliteConnection connection)
    {
        var fresh = _copy + ".new";
        File.Delete(fresh);
        connection.Execute("INSERT OR REPLACE INTO setting VALUES ('copied_at', $1)", TimeManager.CurrentTime.ToString("O"));
        connection.Execute("VACUUM INTO $1", fresh);
        if (Reads(fresh)) File.Move(fresh, _copy, overwrite: true);
        else File.Delete(fresh);
    }

    /// <summary>How a player stood in the copy, and when that was.</summary>
    public (string Document, string Notes, DateTimeOffset At)? Find(string player)
    {
        if (!File.Exists(_copy)) return null;
        try
        {
            using var connection = Open(_copy);
            var at = connection.First("SELECT value FROM setting WHERE name = 'copied_at'", row => row.GetString(0));
            var found = connection.First("SELECT document, notes, sum FROM player WHERE id = $1",
                row => (Document: row.GetString(0), Notes: row.GetString(1), Sum: row.GetString(2)), player);
            if (found == default || !RowSum.Fits(found.Document, found.Notes, found.Sum)) return null;
            return (found.Document, found.Notes, DateTimeOffset.Parse(at!, CultureInfo.InvariantCulture));
        }
        catch (SqliteException)
        {
            return null;
        }
    }

    // --- After it is closed

    public void Seal()
    {
        if (SumOf(file) is { } sum) File.WriteAllText(_seal, $"{sum} {SumOf(_copy)}");
    }
}
