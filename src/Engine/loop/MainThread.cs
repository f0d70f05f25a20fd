using System.Collections.Concurrent;

namespace Engine;

/// <summary>The one thread that owns the scene. Others hand it their work here.</summary>
public static class MainThread
{
    static readonly ConcurrentQueue<Action> Waiting = new();
    static int _id;

    public static bool IsCurrent => Environment.CurrentManagedThreadId == _id;

    /// <summary>Runs the action in the loop, never inside this call.</summary>
    public static void Post(Action action) => Waiting.Enqueue(action);

    /// <summary>Completes when the action returns; its exception goes to the awaiting caller.</summary>
    public static Task PostAsync(Action action) => PostAsync(() =>
    {
        action();
        return 0;
    });

    public static Task<T> PostAsync<T>(Func<T> action)
    {
        // Continuations elsewhere, or a thread that blocks on the task would hold up the frame.
        var done = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        Post(() =>
        {
            try
            {
                done.SetResult(action());
            }
            catch (Exception failure)
            {
                done.SetException(failure);
            }
        });
        return done.Task;
    }

    internal static bool HasWork => !Waiting.IsEmpty;

    /// <summary>Also runs what the running actions post.</summary>
    internal static void Run()
    {
        while (Waiting.TryDequeue(out var action)) Guard.Run(action);
    }

    internal static void Claim()
    {
        _id = Environment.CurrentManagedThreadId;
        SynchronizationContext.SetSynchronizationContext(new Context());
    }

    internal static void Reset() => Waiting.Clear();

    sealed class Context : SynchronizationContext
    {
        public override void Post(SendOrPostCallback callback, object? state) => MainThread.Post(() => callback(state));

        public override void Send(SendOrPostCallback callback, object? state)
        {
            if (IsCurrent) callback(state);
            else throw new NotSupportedException("A thread that waits for the frame can stop it. Use Post.");
        }

        public override SynchronizationContext CreateCopy() => this;
    }
}
