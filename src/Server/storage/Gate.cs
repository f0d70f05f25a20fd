namespace Server;

/// <summary>Lets many work together, or one alone.</summary>
public sealed class Gate
{
    const int Places = 256;

    readonly SemaphoreSlim _places = new(Places), _alone = new(1);

    public async Task<T> Together<T>(Func<Task<T>> act)
    {
        await _places.WaitAsync();
        try
        {
            return await act();
        }
        finally
        {
            _places.Release();
        }
    }

    /// <summary>Begins when everybody has finished, and the next wait until it is over.</summary>
    public async Task<T> Alone<T>(Func<Task<T>> act)
    {
        await _alone.WaitAsync();
        var taken = 0;
        try
        {
            for (; taken < Places; taken++) await _places.WaitAsync();
            return await act();
        }
        finally
        {
            if (taken > 0) _places.Release(taken);
            _alone.Release();
        }
    }
}
