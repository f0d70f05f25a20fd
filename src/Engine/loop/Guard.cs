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
}
