using System.Security.Cryptography;

namespace Server;

/// <summary>
/// Passwords as they may be kept: salted, and slow to guess. Two are worked out at a time, so that the game goes on meanwhile. Next comes
/// the crowd whose last turn is the longest ago, of its people likewise, and then the lot decides: whoever tries a thousand waits for them, and
/// nobody else does.
/// </summary>
public sealed class Passwords
{
    const int Rounds = 210_000, AtOnce = 2;

    sealed record Try(Sender For, TaskCompletionSource Turn);

    readonly List<Try> _waiting = [];

    /// <summary>Which turn was the last one of each crowd and each sender, since somebody has to wait.</summary>
    readonly Dictionary<string, long> _turns = [];

    long _turn;
    int _working;

    /// <param name="who">In whose name it waits, here and below.</param>
    public async Task<string> Hash(Sender who, string password, CancellationToken end)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        return $"{Convert.ToHexStringLower(salt)}:{await Stretch(who, password, salt, end)}";
    }

    public async Task<bool> Fits(Sender who, string password, string kept, CancellationToken end)
    {
        var parts = kept.Split(':');
        return Tokens.Same(parts[1], await Stretch(who, password, Convert.FromHexString(parts[0]), end));
    }

    async Task<string> Stretch(Sender who, string password, byte[] salt, CancellationToken end)
    {
        await Wait(new(who, new(TaskCreationOptions.RunContinuationsAsynchronously)), end);
        try
        {
            return await Task.Run(() => Convert.ToHexStringLower(Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA512, 32)), end);
        }
        finally
        {
            Finish();
        }
    }

    async Task Wait(Try mine, CancellationToken end)
    {
        lock (_waiting)
        {
            _waiting.Add(mine);
            GoOn();
        }
        try
        {
            await mine.Turn.Task.WaitAsync(end);
        }
        catch (OperationCanceledException)
        {
            bool hasWaited;
            lock (_waiting) hasWaited = _waiting.Remove(mine);
            if (!hasWaited) Finish();
            throw;
        }
    }

    void Finish()
    {
        lock (_waiting)
        {
            _working--;
            GoOn();
        }
    }

    void GoOn()
    {
        while (_working < AtOnce && _waiting.Count > 0)
        {
            var next = _waiting.Shuffle().MinBy(other => (_turns.GetValueOrDefault(other.For.Crowd), _turns.GetValueOrDefault(other.For.Identity)))!;
            _waiting.Remove(next);
            _turns[next.For.Crowd] = _turns[next.For.Identity] = ++_turn;
            _working++;
            next.Turn.SetResult();
        }
        if (_waiting.Count == 0) _turns.Clear();
    }
}
