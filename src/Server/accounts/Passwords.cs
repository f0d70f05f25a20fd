using System.Security.Cryptography;

namespace Server;

/// <summary>Passwords as they may be kept: salted, and slow to guess.</summary>
public static class Passwords
{
    const int Rounds = 210_000;

    public static string Hash(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        return $"{Convert.ToHexStringLower(salt)}:{Stretch(password, salt)}";
    }

    public static bool Fits(string password, string kept)
    {
        var parts = kept.Split(':');
        return Tokens.Same(parts[1], Stretch(password, Convert.FromHexString(parts[0])));
    }

    static string Stretch(string password, byte[] salt) =>
        Convert.ToHexStringLower(Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA512, 32));
}
