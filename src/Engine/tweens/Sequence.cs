namespace Engine;

/// <summary>Several tweens on one clock, one after another or side by side.</summary>
public sealed class Sequence : Tween
{
    readonly List<(double At, Tween Tween)> _parts = [];
    double _lastStart, _at = -1;
    long _cycle;

    internal Sequence(object? target) : base(target, 0, () => _ => { }) => Ease(Engine.Ease.Linear);

    /// <summary>Behind everything so far.</summary>
    public Sequence Append(Tween tween) => Insert(Seconds, tween);

    /// <summary>Together with the one added last.</summary>
    public Sequence Join(Tween tween) => Insert(_lastStart, tween);

    public Sequence Insert(double at, Tween tween)
    {
        tween.IsInSequence = true;
        _parts.Insert(_parts.FindLastIndex(p => p.At <= at) + 1, (at, tween));
        _lastStart = at;
        Seconds = Math.Max(Seconds, at + tween.Length);
        return this;
    }

    /// <summary>Nothing happens for a while. Written first, it holds back the rest.</summary>
    public Sequence Wait(double seconds)
    {
        Seconds += seconds;
        return this;
    }

    /// <summary>Each time that the sequence passes this place forwards.</summary>
    public Sequence Call(Action action) => Append(new Tween(null, 0, () => _ => { }).OnComplete(action));

    private protected override void Show(long cycle, double progress)
    {
        if (cycle < _cycle) _cycle = cycle;
        for (; _cycle < cycle; _cycle++)
        {
            // What was left of the last round still happens before the next begins.
            if (!GoesBack(_cycle)) Run(Seconds);
            if (!GoesBack(_cycle + 1)) Run(-1);
        }
        Run(Seconds * Shape(GoesBack(cycle) ? 1 - progress : progress));
    }

    void Run(double time)
    {
        var forwards = time >= _at;
        _at = time;
        if (forwards)
        {
            for (var i = 0; i < _parts.Count && _parts[i].At <= time + 1e-9; i++) _parts[i].Tween.Seek(time - _parts[i].At);
        }
        else
        {
            for (var i = _parts.Count - 1; i >= 0; i--) _parts[i].Tween.Seek(time - _parts[i].At);
        }
    }

    internal override void End()
    {
        base.End();
        foreach (var (_, tween) in _parts) tween.End();
    }
}
