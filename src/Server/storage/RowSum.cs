using System.Data;
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>The check sum beside a row: one flipped bit may leave it readable, and empty a herd.</summary>
public static class RowSum
{
    public static string Of(ReadOnlySpan<byte> content, string notes)
    {
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        sum.AppendData(content);
        sum.AppendData(Encoding.UTF8.GetBytes(notes));
        return Convert.ToHexStringLower(sum.GetHashAndReset().AsSpan(..8));
    }

    public static string Of(string document, string notes = "") => Of(Encoding.UTF8.GetBytes(document), notes);

    /// <summary>Rows from before there were sums have none.</summary>
    public static bool Fits(string document, string notes, string sum) => sum == "" || sum == Of(document, notes);

    /// <summary>Of a row that begins with content and notes.</summary>
    public static string Of(IDataRecord row) => row.GetValue(0) is byte[] records ? Of(records, row.GetString(1)) : Of(row.GetString(0), row.GetString(1));
}
