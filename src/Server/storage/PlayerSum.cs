using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>The check sum beside a player's texts: one flipped bit may leave them readable, and empty the herd.</summary>
public static class PlayerSum
{
    public static string Of(string document, string notes)
    {
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        sum.AppendData(Encoding.UTF8.GetBytes(document));
        sum.AppendData(Encoding.UTF8.GetBytes(notes));
        return Convert.ToHexStringLower(sum.GetHashAndReset().AsSpan(..8));
    }

    /// <summary>Rows from before there were sums have none.</summary>
    public static bool Fits(string document, string notes, string sum) => sum == "" || sum == Of(document, notes);
}
