namespace Server;

/// <summary>Requests of one player, and lines of one channel, wait for each other, in the order in which they came.</summary>
public class Turns
{
    /// <summary>More than ever wait at once; two who share one only wait a moment longer.</summary>
    readonly SemaphoreSlim[] _gates = [.. Enumerable.Range(0, 509).Select(_ => new SemaphoreSlim(1))];

    public Task Take(string id, Func<Task> act) => Take(id, async () =>
    {
        await act();
        return true;
    });

    public async Task<T> Take<T>(string id, Func<Task<T>> act)
    {
        var gate = _gates[(uint)id.GetHashCode() % _gates.Length];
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
