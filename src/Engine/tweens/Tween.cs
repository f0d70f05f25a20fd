namespace Engine;

/// <summary>A value on its way. It runs from the moment it is made, even while its object is hidden.</summary>
public class Tween : IWaiting
{
    const double Instant = 1e-9;

    readonly Func<Action<float>> _begin;
    Action<float>? _apply;
    Ease _ease = Engine.Ease.OutQuad;
    Curve? _curve;
    Action? _onStart, _onStep, _onComplete, _onKill;
    double _time, _delay;
    int _loops = 1;
    bool _thereAndBack, _counts, _hasWaited, _isOver;

    /// <param name="begin">Reads where the value stands and returns what sets it, from 0 to 1.</param>
    internal Tween(object? target, double seconds, Func<Action<float>> begin)
    {
        Target = target;
        Owner = target as SceneObject ?? (target as Component)?.Object;
        Seconds = Math.Max(0, seconds);
        _begin = begin;
    }

    internal object? Target { get; }

    internal SceneObject? Owner { get; }

    /// <summary>Of one loop, without the delay.</summary>
    internal double Seconds { get; private protected set; }

    internal object? TagValue { get; private set; }

    /// <summary>A sequence moves it, not the list of running tweens.</summary>
    internal bool IsInSequence { get; set; }

    internal bool IsReal { get; private set; }

    /// <summary>An endless one counts as a single loop where somebody has to wait for its end.</summary>
    internal double Length => _delay + Seconds * Math.Max(1, _loops);

    public bool IsPlaying { get; private set; } = true;

    public bool IsPaused { get; set; }

    bool IWaiting.IsWaiting => IsPlaying;

    public Tween Ease(Ease ease)
    {
        (_ease, _curve) = (ease, null);
        return this;
    }

    public Tween Ease(Curve curve)
    {
        _curve = curve;
        return this;
    }

    /// <summary>Where it starts from is read when the delay is over.</summary>
    public Tween Delay(double seconds)
    {
        _delay = seconds;
        return this;
    }

    /// <summary>Runs on even while game time stands still.</summary>
    public Tween Real(bool real = true)
    {
        IsReal = real;
        return this;
    }

    /// <summary>-1 never ends. There and back takes two.</summary>
    public Tween Loops(int count, bool thereAndBack = false)
    {
        (_loops, _thereAndBack) = (count, thereAndBack);
        return this;
    }

    public Tween Tag(object tag)
    {
        TagValue = tag;
        return this;
    }

    /// <summary>When the delay is over, before the start value is read.</summary>
    public Tween OnStart(Action action)
    {
        _onStart += action;
        return this;
    }

    public Tween OnStep(Action action)
    {
        _onStep += action;
        return this;
    }

    public Tween OnComplete(Action action)
    {
        _onComplete += action;
        return this;
    }

    /// <summary>Only when it is ended before its time.</summary>
    public Tween OnKill(Action action)
    {
        _onKill += action;
        return this;
    }

    /// <summary>Leaves the value where it stands.</summary>
    public void Kill()
    {
        if (!IsPlaying) return;
        End();
        Call(_onKill);
    }

    /// <summary>Jumps to the end.</summary>
    public void Complete()
    {
        if (_apply == null) Seek(_delay);
        Seek(Length);
    }

    /// <summary>Back to the start value, and on from there.</summary>
    public void Rewind()
    {
        Seek(_time = 0);
        _counts = false;
    }

    internal virtual void End() => IsPlaying = false;

    internal void Advance(double seconds)
    {
        if (IsPaused) return;
        // It stands at its start in the frame that starts it, however long that frame was.
        if (_counts) _time += seconds;
        _counts = true;
        if (_apply == null && _time > _delay - Instant) _time = _delay;
        Seek(_time);
    }

    /// <summary>Whether its delay runs out in this frame. Answers yes only once.</summary>
    internal bool EndsDelay(double seconds)
    {
        if (_delay <= 0 || _hasWaited || IsPaused || _time + seconds < _delay - Instant) return false;
        return _hasWaited = true;
    }

    /// <summary>Shows a moment, counted from the beginning of its delay. A sequence also goes backwards.</summary>
    internal void Seek(double time)
    {
        if (!IsPlaying) return;
        if (Owner is { IsAlive: false } || Target is Component { IsAlive: false })
        {
            Kill();
            return;
        }
        var local = time - _delay;
        var starts = _apply == null;
        if (starts && local < 0 || _isOver && time >= Length - Instant) return;
        if (starts)
        {
            Call(_onStart);
            if (!IsPlaying) return;
            _apply = _begin();
        }
        _isOver = time >= Length - Instant && (IsInSequence || _loops >= 0 && !starts);
        if (_isOver) Show(Math.Max(1, _loops) - 1, 1);
        else if (local <= 0 || Seconds == 0) Show(0, 0);
        else
        {
            var cycle = Math.Floor(local / Seconds);
            Show((long)cycle, local / Seconds - cycle);
        }
        Call(_onStep);
        if (!_isOver || !IsPlaying) return;
        if (!IsInSequence) End();
        Call(_onComplete);
    }

    private protected virtual void Show(long cycle, double progress)
    {
        var value = Shape(GoesBack(cycle) ? 1 - progress : progress);
        try
        {
            _apply!((float)value);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, Target);
        }
    }

    private protected bool GoesBack(long cycle) => _thereAndBack && cycle % 2 == 1;

    private protected double Shape(double progress) => _curve?.At((float)progress) ?? _ease.At(progress);

    void Call(Action? action)
    {
        if (action != null) Guard.Run(action, Target);
    }
}
