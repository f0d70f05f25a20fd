namespace Engine;

/// <summary>Keeps a failure inside the callback that caused it.</summary>
static class Guard
{
    internal static void Run(Action callback, object? source = null)
    {
        try
        {
            callback();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, source);
        }
    }

    /// <summary>For what happens in every frame: a callback that is no closure costs no memory.</summary>
    internal static void Run<T>(Action<T> callback, T source)
    {
        try
        {
            callback(source);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, source);
        }
    }

    /// <summary>Runs all listeners there are now; one that fails keeps none from the others.</summary>
    internal static void Tell(Action? listeners, object source)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Run(listener, source);
    }

    internal static void Tell<T>(Action<T>? listeners, T news, object source)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Run(() => listener(news), source);
    }
}
