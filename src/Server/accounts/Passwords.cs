using System.Security.Cryptography;
using System.Threading.RateLimiting;

namespace Server;

/// <summary>
/// Passwords as they may be kept: salted, and slow to guess. One is worked out at a time, so that the game goes on meanwhile. The newest
/// comes first: whoever tries a thousand waits for them, and nobody else does.
/// </summary>
public sealed class Passwords
{
    const int Rounds = 210_000;

    readonly ConcurrencyLimiter _one = new(new()
    {
        PermitLimit = 1, QueueLimit = int.MaxValue, QueueProcessingOrder = QueueProcessingOrder.NewestFirst,
    });

    public async Task<string> Hash(string password, CancellationToken end)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        return $"{Convert.ToHexStringLower(salt)}:{await Stretch(password, salt, end)}";
    }

    public async Task<bool> Fits(string password, string kept, CancellationToken end)
    {
        var parts = kept.Split(':');
        return Tokens.Same(parts[1], await Stretch(password, Convert.FromHexString(parts[0]), end));
    }

    async Task<string> Stretch(string password, byte[] salt, CancellationToken end)
    {
        using var turn = await _one.AcquireAsync(cancellationToken: end);
        return await Task.Run(() => Convert.ToHexStringLower(Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA512, 32)), end);
    }
}
