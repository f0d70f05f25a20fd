using Microsoft.Data.Sqlite;
using Newtonsoft.Json;

namespace Server;

/// <summary>One record that several players share. Without content it is taken away.</summary>
public sealed class SharedRecord(Type kind, string id, object? content, string? stored = "", long version = 0)
{
    public Type Kind => kind;
    public string Id => id;
    public object? Content { get; set; } = content;

    /// <summary>What stands in the file; null when nobody can read it.</summary>
    public string? Stored { get; private set; } = stored;

    /// <summary>Counts the times it was stored. A new one was never.</summary>
    public long Version { get; private set; } = version;

    /// <summary>It was stored as this text, unless there was nothing new in it.</summary>
    public void Accept(string? text)
    {
        if (text == Stored) return;
        Stored = text;
        Version++;
    }
}

/// <summary>Finds and stores them, by their class and id.</summary>
public class SharedRecords(Database database)
{
    public SharedRecord? Find(Type kind, string id) => database.Read(sql => sql.First(
        "SELECT document, version FROM shared WHERE kind = $1 AND id = $2", row => Read(kind, id, row.GetString(0), row.GetInt64(1)), kind.Name, id));

    /// <summary>One that is damaged and in no copy counts as none, and may be made anew.</summary>
    static SharedRecord Read(Type kind, string id, string text, long version)
    {
        try
        {
            return new(kind, id, Json.Read(text, kind), text, version);
        }
        catch (JsonException fault)
        {
            DataLog.Error($"{kind.Name} {id} cannot be read: {fault.Message}");
            return new(kind, id, null, null, version);
        }
    }

    public IReadOnlyList<string> Ids(Type kind) =>
        database.Read(sql => sql.All("SELECT id FROM shared WHERE kind = $1 ORDER BY id", row => row.GetString(0), kind.Name));

    /// <summary>Fails with <see cref="ChangedMeanwhile"/> when somebody else stored it after it was read.</summary>
    public static Action<SqliteConnection> Save(SharedRecord record, string? text)
    {
        if (text == record.Stored || text is null && record.Version == 0) return _ => { };
        var sum = RowSum.Of(text ?? "");
        return sql =>
        {
            var (kind, id, version) = (record.Kind.Name, record.Id, record.Version);
            var rows = text is null ? sql.Execute("DELETE FROM shared WHERE kind = $1 AND id = $2 AND version = $3", kind, id, version)
                : version == 0 ? sql.Execute("INSERT INTO shared (kind, id, document, sum, version) VALUES ($1, $2, $3, $4, 1)", kind, id, text, sum)
                : sql.Execute("UPDATE shared SET document = $4, sum = $5, version = version + 1 WHERE kind = $1 AND id = $2 AND version = $3", kind,
                    id, version, text, sum);
            if (rows == 0) throw new ChangedMeanwhile();
        };
    }
}
