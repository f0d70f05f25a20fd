using System.Collections.Concurrent;
using System.Diagnostics;

namespace Engine;

/// <summary>The one thread that owns the scene. Others hand it their work here.</summary>
public static class MainThread
{
    static readonly ConcurrentQueue<Action> Waiting = new();
    static Context _frames = new();
    static int _id;

    public static bool IsCurrent => Environment.CurrentManagedThreadId == _id;

    /// <summary>Tells a mistake while developing: another thread that touches the scene may spoil it without a trace.</summary>
    [Conditional("DEBUG")]
    internal static void RefuseOthers()
    {
        if (_id != 0 && !IsCurrent) throw new InvalidOperationException("The scene belongs to the main thread. Post what another one wants of it.");
    }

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

    /// <summary>Also runs what the running actions post.</summary>
    internal static void Run()
    {
        while (Waiting.TryDequeue(out var action)) Guard.Run(action);
    }

    /// <summary>Whoever runs the frames owns the scene: a test may go on in another thread after it has waited for something.</summary>
    internal static void Follow() => _id = Environment.CurrentManagedThreadId;

    /// <summary>What begins to wait here goes on in a frame.</summary>
    internal static void Claim()
    {
        Follow();
        SynchronizationContext.SetSynchronizationContext(_frames);
    }

    /// <summary>What still waits for something then never goes on: it would speak into another game.</summary>
    internal static void Reset()
    {
        _frames = new Context();
        Waiting.Clear();
    }

    sealed class Context : SynchronizationContext
    {
        public override void Post(SendOrPostCallback callback, object? state)
        {
            if (this == _frames) MainThread.Post(() => callback(state));
        }

        public override void Send(SendOrPostCallback callback, object? state)
        {
            if (IsCurrent) callback(state);
            else throw new NotSupportedException("A thread that waits for the frame can stop it. Use Post.");
        }

        public override SynchronizationContext CreateCopy() => this;
    }
}
