using System.Data;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>Statements with their values apart: <c>$1</c> is the first value, <c>$2</c> the second.</summary>
public static class Sql
{
    static SqliteCommand Command(SqliteConnection connection, string text, object?[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = text;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", values[i] ?? DBNull.Value);
        return command;
    }

    /// <summary>Says how many rows changed.</summary>
    public static int Execute(this SqliteConnection connection, string text, params object?[] values)
    {
        using var command = Command(connection, text, values);
        return command.ExecuteNonQuery();
    }

    /// <summary>The first row, or default when there is none.</summary>
    public static T? First<T>(this SqliteConnection connection, string text, Func<IDataRecord, T> read, params object?[] values)
    {
        using var command = Command(connection, text, values);
        using var reader = command.ExecuteReader();
        return reader.Read() ? read(reader) : default;
    }

    public static List<T> All<T>(this SqliteConnection connection, string text, Func<IDataRecord, T> read, params object?[] values)
    {
        using var command = Command(connection, text, values);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    extension(SqliteException fault)
    {
        /// <summary>Somebody else has the value that must be unique.</summary>
        public bool IsTaken => fault.SqliteErrorCode == 19;

        /// <summary>The disk has no room left, be it only for the index of the journal.</summary>
        public bool IsFull => fault.SqliteErrorCode == 13 || fault.SqliteExtendedErrorCode == 4874;

        /// <summary>What stands in the file makes no sense, lacks its end or lies on a bad spot of the disk. Other faults pass.</summary>
        public bool IsDamage => fault.SqliteErrorCode is 1 or 11 or 26 || fault.SqliteExtendedErrorCode is 266 or 522;
    }

    public static string? TextOrNull(this IDataRecord row, int column) => row.IsDBNull(column) ? null : row.GetString(column);
}
