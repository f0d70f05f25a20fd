using System.Security.Cryptography;

namespace Server;

/// <summary>Passwords as they may be kept: salted, and slow to guess. One is worked out at a time, so that the game goes on meanwhile.</summary>
public static class Passwords
{
    const int Rounds = 210_000;

    static readonly SemaphoreSlim _one = new(1);

    public static async Task<string> Hash(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        return $"{Convert.ToHexStringLower(salt)}:{await Stretch(password, salt)}";
    }

    public static async Task<bool> Fits(string password, string kept)
    {
        var parts = kept.Split(':');
        return Tokens.Same(parts[1], await Stretch(password, Convert.FromHexString(parts[0])));
    }

    static async Task<string> Stretch(string password, byte[] salt)
    {
        await _one.WaitAsync();
        try
        {
            return await Task.Run(() => Convert.ToHexStringLower(Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA512, 32)));
        }
        finally
        {
            _one.Release();
        }
    }
}
