namespace Server;

/// <summary>Lets many work together, or one alone, in the order in which they came.</summary>
public sealed class Gate
{
    const int Places = 256;

    readonly SemaphoreSlim _door = new(1), _places = new(Places);

    public Task<T> Together<T>(Func<Task<T>> act) => Take(1, act);

    /// <summary>Begins when everybody inside has finished, and the next wait until it is over.</summary>
    public Task<T> Alone<T>(Func<Task<T>> act) => Take(Places, act);

    async Task<T> Take<T>(int places, Func<Task<T>> act)
    {
        // Whoever still waits for places stands in the door.
        await _door.WaitAsync();
        for (var taken = 0; taken < places; taken++) await _places.WaitAsync();
        _door.Release();
        try
        {
            return await act();
        }
        finally
        {
            _places.Release(places);
        }
    }
}
