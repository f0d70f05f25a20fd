namespace Server;

/// <summary>Requests of one player wait for each other, in the order in which they came.</summary>
public class Turns
{
    /// <summary>More than ever wait at once; two players who share one only wait a moment longer.</summary>
    readonly SemaphoreSlim[] _gates = [.. Enumerable.Range(0, 509).Select(_ => new SemaphoreSlim(1))];

    public async Task<T> Take<T>(string player, Func<Task<T>> act)
    {
        var gate = _gates[(uint)player.GetHashCode() % _gates.Length];
        await gate.WaitAsync();
        try
        {
            return await act();
        }
        finally
        {
            gate.Release();
        }
    }
}
