using System.Collections;

namespace Engine;

/// <summary>Behaviour that belongs to a scene object and lives as long as it does.</summary>
public abstract class Component
{
    internal bool Created, Joined, Started, WasEffective, HasRoutines;

    public SceneObject Object { get; internal set; } = null!;

    public string Name => Object.Name;

    /// <summary>False from the destruction step on; plain fields stay readable.</summary>
    public bool IsAlive { get; internal set; } = true;

    public bool Enabled
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            RefreshEffective();
        }
    } = true;

    /// <summary>Enabled itself, with its object and every ancestor active.</summary>
    public bool IsEffective => Enabled && IsAlive && Object.IsActive;

    /// <summary>Tells once, for those who hold on to it.</summary>
    public event Action? Died;

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>What its template must have, by name. A test holds these names against the templates.</summary>
    protected T Part<T>(string name) where T : class => Object.Part<T>(name);

    protected SceneObject Part(string name) => Object.Part(name);

    /// <summary>What only some of its templates have.</summary>
    protected T? FindChild<T>(string name) where T : class => Object.FindChild<T>(name);

    protected SceneObject? FindChild(string name) => Object.FindChild(name);

    /// <summary>Runs the first step at once, then one step a frame.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(this, steps);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines() => Routines.StopAll(this);

    /// <summary>Once, before anybody holds it, even when it is inactive. Its values are set, and what lies below it is ready.</summary>
    protected internal virtual void OnCreate() { }

    protected internal virtual void OnEnable() { }
    protected internal virtual void OnStart() { }
    protected internal virtual void OnUpdate() { }
    protected internal virtual void OnLateUpdate() { }
    protected internal virtual void OnDisable() { }
    protected internal virtual void OnDestroy() { }
    protected internal virtual void OnPause(bool paused) { }
    protected internal virtual void OnFocus(bool focused) { }

    /// <summary>The parent, a size or the place among the siblings has changed.</summary>
    protected internal virtual void OnHierarchyChanged() { }

    internal void Create()
    {
        if (Created || !IsAlive) return;
        Created = true;
        Guard.Run(OnCreate, this);
    }

    /// <summary>From now on it hears whether it is seen, and of each frame.</summary>
    internal void Join()
    {
        Joined = true;
        RefreshEffective();
    }

    internal void RefreshEffective()
    {
        if (!Joined || WasEffective == IsEffective) return;
        WasEffective = !WasEffective;
        Object.Board?.Refresh();
        Guard.Run(WasEffective ? OnEnable : OnDisable, this);
    }

    internal void Destroy()
    {
        if (!IsAlive) return;
        if (WasEffective)
        {
            WasEffective = false;
            Guard.Run(OnDisable, this);
        }
        StopAllRoutines();
        if (Created) Guard.Run(OnDestroy, this);
        IsAlive = false;
        Died?.Invoke();
    }
}
