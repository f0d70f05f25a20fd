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
        return Reads(file) || !Reads(_copy) ? null : TakeCopy();
    }

    DateTimeOffset? TakeCopy()
    {
        // Somebody who knows more may still find something in it.
        foreach (var part in Parts)
            if (File.Exists(file + part)) File.Move(file + part, file + ".broken" + part, overwrite: true);
        File.Copy(_copy, file);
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
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Mode = SqliteOpenMode.ReadOnly, Pooling = false }.ToString());
        connection.Open();
        return connection;
    }

    /// <summary>A world is in it, and every player of that world can be read.</summary>
    static bool Reads(string path)
    {
        if (!File.Exists(path)) return false;
        try
        {
            using var connection = Open(path);
            return connection.First("PRAGMA quick_check", row => row.GetString(0)) == "ok"
                && connection.First("SELECT count(*) FROM setting", row => row.GetInt32(0)) > 0
                && !connection.All("SELECT document, notes, sum FROM player", row => PlayerSum.Fits(row.GetString(0), row.GetString(1), row.GetString(2))).Contains(false);
        }
        catch (SqliteException)
        {
            return false;
        }
    }

    // --- While it is open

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
            return connection.First("SELECT document, notes, sum FROM player WHERE id = $1",
                row => PlayerSum.Fits(row.GetString(0), row.GetString(1), row.GetString(2))
                    ? (row.GetString(0), row.GetString(1), DateTimeOffset.Parse(at!, CultureInfo.InvariantCulture)) : default((string, string, DateTimeOffset)?), player);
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
