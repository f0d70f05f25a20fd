using System.Collections;

namespace Engine;

/// <summary>A piece of work that spreads over frames, owned by a component.</summary>
public sealed class Routine
{
    internal readonly Component Owner;
    readonly IEnumerator _steps;
    Func<bool> _ready = () => true;
    Routine? _part;
    int _frame = -1;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        _steps = steps;
    }

    public bool IsRunning { get; private set; } = true;

    internal bool WaitsForFrameEnd { get; private set; }

    internal bool WaitsForRoutine { get; private set; }

    /// <summary>Ends it silently, with the part of it that is under way. One that stops itself still finishes the current step.</summary>
    public void Stop()
    {
        IsRunning = false;
        _part?.Stop();
    }

    internal void Step()
    {
        if (IsRunning && _frame != Time.Frame) Advance(_ready);
    }

    /// <summary>Whatever it waits for.</summary>
    internal void Next() => Advance(() => true);

    void Advance(Func<bool> isReady)
    {
        try
        {
            if (!isReady()) return;
            _frame = Time.Frame;
            WaitsForFrameEnd = WaitsForRoutine = false;
            if (!_steps.MoveNext()) IsRunning = false;
            else if (IsRunning) WaitFor(_steps.Current);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, Owner);
            IsRunning = false;
        }
    }

    void WaitFor(object? what)
    {
        // Nearly all wait for the next frame, and this way costs no memory.
        if (what == null)
        {
            _ready = () => true;
            return;
        }
        switch (what)
        {
            case Wait.Span span:
                var deadline = span.Deadline;
                _ready = () => span.Clock >= deadline - 1e-9;
                break;
            case Wait.Condition condition:
                _ready = () => condition.IsMet;
                break;
            case Wait.FrameEnd:
                WaitsForFrameEnd = true;
                _ready = () => false;
                break;
            case Routine other:
                WaitsForRoutine = true;
                _ready = () => !other.IsRunning;
                break;
            case IEnumerator nested:
                WaitFor(_part = Owner.StartRoutine(nested));
                break;
            case Task task:
                _ready = () => task.IsCompleted;
                break;
            case IWaiting waiting:
                _ready = () => !waiting.IsWaiting;
                break;
            default:
                throw new ArgumentException($"A routine cannot wait for a {what.GetType().Name}");
        }
    }
}
