namespace Game;

/// <summary>
/// Something that screens want to hear of. They listen for as long as they live, and need not say when they stop.
/// </summary>
public sealed class News<T> where T : Delegate
{
    readonly List<(Component Listener, T Action)> _listeners = [];

    public int Count => _listeners.Count;

    /// <summary>Asking twice changes nothing.</summary>
    public void Listen(Component listener, T action)
    {
        if (!listener.IsAlive || _listeners.Contains((listener, action))) return;
        _listeners.Add((listener, action));
        listener.Died += () => Leave(listener, action);
    }

    /// <summary>For who lives on and no longer cares.</summary>
    public void Leave(Component listener, T action) => _listeners.Remove((listener, action));

    public void Raise(Action<T> call)
    {
        foreach (var (listener, action) in _listeners.ToArray())
            if (listener.IsAlive) call(action);
    }
}
