using System.Collections.Concurrent;
using System.Reflection;

namespace Server.Tests;

/// <summary>
/// Players and server take turns on one thread, in an order that no busy machine can change: word from elsewhere, such as that
/// a record is on disk, is heard only when nobody here has anything left to do.
/// </summary>
sealed class OneThread : SynchronizationContext
{
    readonly int _thread = Environment.CurrentManagedThreadId;
    readonly Queue<Action> _here = [];
    readonly BlockingCollection<Action> _elsewhere = [];

    public override void Post(SendOrPostCallback act, object? state)
    {
        if (Environment.CurrentManagedThreadId == _thread) _here.Enqueue(() => act(state));
        else _elsewhere.Add(() => act(state));
    }

    public override SynchronizationContext CreateCopy() => this;

    public static Task Run(int seed, Func<Task> act)
    {
        var (outside, turns) = (Current, new OneThread());
        SetSynchronizationContext(turns);
        try
        {
            Repeat(seed);
            var all = act();
            while (!all.IsCompleted) (turns._here.TryDequeue(out var next) ? next : turns._elsewhere.Take())();
            return all;
        }
        finally
        {
            SetSynchronizationContext(outside);
        }
    }

    /// <summary>
    /// What the game leaves to chance comes out the same each time, too. Nobody can give that a seed, so this sets its state, as
    /// long as the runtime keeps it there.
    /// </summary>
    static void Repeat(int seed)
    {
        Random.Shared.Next();
        if (Random.Shared.GetType().GetField("t_random", BindingFlags.NonPublic | BindingFlags.Static)?.GetValue(null) is not { } chance) return;
        foreach (var (index, part) in chance.GetType().GetFields(BindingFlags.NonPublic | BindingFlags.Instance).Index())
            if (part.FieldType == typeof(ulong)) part.SetValue(chance, (ulong)(seed + index + 1));
    }
}
