using System.Reflection;

namespace Engine;

/// <summary>Moves its object's children by the clips of a controller, as long as they can be seen.</summary>
public sealed class Animator : Component
{
    static readonly Dictionary<(Type, string), MethodInfo?> Methods = [];

    readonly Dictionary<string, bool> _switches = [];
    readonly Dictionary<SceneObject, Rest> _rests = [];
    Pose? _pose;
    State? _state;
    double _time, _fadeTime;
    float _fade;
    int _nextEvent;
    bool _starts, _isStopped, _wasHidden = true;

    /// <summary>Poses a second, for all animators together. Time and events lose nothing by it.</summary>
    public static float MaxRate { get; set; } = 60;

    public AnimatorController? Controller
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            _pose = null;
            _state = null;
            if (WasEffective) Restart();
        }
    }

    public float Speed { get; set; } = 1;

    public string State => _state?.Name ?? "";

    /// <summary>Has entered a state that nobody has seen yet.</summary>
    internal bool IsFresh { get; private set; }

    /// <summary>Hears each event of a clip once, in order. Public methods of that name on components beside this one are called too.</summary>
    public event Action<string>? Fired;

    /// <summary>Starts a state at once; `at` is the share of its clip that is already over.</summary>
    public void Play(string state, float at = 0) => Enter(state, 0, at);

    /// <summary>Goes over into a state within some seconds.</summary>
    public void CrossFade(string state, float seconds) => Enter(state, seconds, 0);

    /// <summary>Holds the pose until the next state is played.</summary>
    public void Stop() => _isStopped = true;

    public bool IsPlaying(string state) => IsEffective && !_isStopped && State == state;

    public void SetBool(string name, bool value) => _switches[name] = value;

    protected internal override void OnEnable()
    {
        Animators.Add(this);
        if (_wasHidden) Restart();
        _wasHidden = false;
    }

    protected internal override void OnDisable()
    {
        Animators.Remove(this);
        _wasHidden = !Object.IsActive;
    }

    void Restart()
    {
        if (Controller?.First is { } first) Enter(first, 0, 0);
    }

    void Enter(string state, float fade, float at)
    {
        if (Controller == null) return;
        if (Controller.States.TryGetValue(state, out var found)) Enter(found, fade, at);
        else Log.Warning($"{Controller.Name} has no state {state}");
    }

    void Enter(State state, float fade, float at)
    {
        if (fade > 0) _pose?.Keep();
        _state = state;
        _time = at * state.Clip.Seconds;
        _nextEvent = Array.FindIndex(state.Clip.Events, e => e.At >= _time) is var next and >= 0 ? next : state.Clip.Events.Length;
        (_fade, _fadeTime) = (fade, 0);
        (_starts, _isStopped, IsFresh) = (true, false, true);
    }

    /// <summary>Takes the clip on, and through every event on the way.</summary>
    internal void Advance(double seconds)
    {
        if (_state == null || _isStopped) return;
        foreach (var transition in Controller!.Transitions)
            if (Opens(transition))
            {
                Enter(transition.To, transition.Fade, 0);
                break;
            }

        // A state stands at its beginning in the frame that starts it.
        var left = _starts ? 0 : seconds * Speed * _state.Speed;
        if (!_starts) _fadeTime += seconds;
        _starts = false;
        while (IsEffective && !_starts && !_isStopped)
        {
            var clip = _state.Clip;
            if (_nextEvent < clip.Events.Length && clip.Events[_nextEvent] is var due && due.At <= _time + left)
            {
                left -= Math.Max(0, due.At - _time);
                _time = Math.Max(due.At, _time);
                _nextEvent++;
                Fire(due.Call);
            }
            else if (_time + left < clip.Seconds || clip.Seconds <= 0)
            {
                _time += left;
                return;
            }
            else if (clip.Loops)
            {
                left -= clip.Seconds - _time;
                (_time, _nextEvent) = (0, 0);
            }
            else if (_state.Then != "")
            {
                Enter(_state.Then, _state.Fade, 0);
                return;
            }
            else
            {
                _time = clip.Seconds;
                return;
            }
        }
    }

    bool Opens(Transition way)
    {
        if (way.From != "" ? way.From != State : way.To == State) return false;
        var wanted = !way.If.StartsWith('!');
        var name = wanted ? way.If : way.If[1..];
        return _switches.GetValueOrDefault(name) == wanted;
    }

    void Fire(string call)
    {
        Guard.Run(() => Fired?.Invoke(call), this);
        foreach (var component in Object.AllComponents.ToArray())
        {
            var key = (component.GetType(), call);
            if (!Methods.TryGetValue(key, out var method))
                Methods[key] = method = key.Item1.GetMethod(call, BindingFlags.Instance | BindingFlags.Public, []);
            if (method != null && component != this)
                Guard.Run(() => method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, null, null), component);
        }
    }

    internal void Show()
    {
        IsFresh = false;
        if (_state == null) return;
        _pose ??= new Pose(Controller!, Object, _rests);
        _pose.Show(_state.Clip, _time, _fadeTime < _fade ? (float)_fadeTime / _fade : 1);
    }
}
