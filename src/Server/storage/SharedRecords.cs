using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>One record that several players share. Without content it is taken away.</summary>
public sealed class SharedRecord(Type kind, string id, object? content, string stored = "", long version = 0)
{
    public Type Kind => kind;
    public string Id => id;
    public object? Content { get; set; } = content;
    public string Stored => stored;

    /// <summary>Counts the times it was stored. A new one was never.</summary>
    public long Version => version;
}

/// <summary>Finds and stores them, by their class and id.</summary>
public class SharedRecords(Database database)
{
    public SharedRecord? Find(Type kind, string id) => database.Read(sql => sql.First(
        "SELECT document, version FROM shared WHERE kind = $1 AND id = $2",
        row => new SharedRecord(kind, id, Json.Read(row.GetString(0), kind), row.GetString(0), row.GetInt64(1)), kind.Name, id));

    public IReadOnlyList<string> Ids(Type kind) =>
        database.Read(sql => sql.All("SELECT id FROM shared WHERE kind = $1 ORDER BY id", row => row.GetString(0), kind.Name));

    /// <summary>Fails with <see cref="ChangedMeanwhile"/> when somebody else stored it after it was read.</summary>
    public static Action<SqliteConnection> Save(SharedRecord record)
    {
        var text = record.Content is { } content ? Records.Write(content) : null;
        if (text == record.Stored || text is null && record.Version == 0) return _ => { };
        return sql =>
        {
            var (kind, id, version) = (record.Kind.Name, record.Id, record.Version);
            var rows = text is null ? sql.Execute("DELETE FROM shared WHERE kind = $1 AND id = $2 AND version = $3", kind, id, version)
                : version == 0 ? sql.Execute("INSERT INTO shared (kind, id, document, version) VALUES ($1, $2, $3, 1)", kind, id, text)
                : sql.Execute("UPDATE shared SET document = $4, version = version + 1 WHERE kind = $1 AND id = $2 AND version = $3", kind, id, version, text);
            if (rows == 0) throw new ChangedMeanwhile();
        };
    }
}
