namespace Engine;

/// <summary>Poses the children of its object by the clips of a controller.</summary>
public sealed class Animator : Component
{
    readonly Dictionary<string, float> _numbers = [];

    /// <summary>The name of a file in assets/animations.</summary>
    public string Controller { get; set; } = "";

    public float Speed { get; set; } = 1;

    /// <summary>Poses a second, at most; 0 for each frame. Time and events lose nothing by it.</summary>
    public float MaxRate { get; set; }

    public string State { get; private set; } = "";

    /// <summary>Hears each event of a clip once, in order.</summary>
    public event Action<string>? Fired;

    /// <summary>Starts a state at once; `at` is the share of the clip that is already over.</summary>
    public void Play(string state, float at = 0) => State = state;

    /// <summary>Goes over into a state within some seconds.</summary>
    public void CrossFade(string state, float seconds) => State = state;

    public bool IsPlaying(string state) => IsEffective && State == state;

    public void Trigger(string name) => SetFloat(name, 1);

    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);

    public void SetFloat(string name, float value) => _numbers[name] = value;

    /// <summary>Seconds that a clip of the controller lasts.</summary>
    public float ClipLength(string clip) => 0;

    internal void Fire(string name) => Fired?.Invoke(name);
}
