namespace Game;

/// <summary>
/// The event bus. A subscription belongs to a scene object and is heard only while that object lives and is active.
/// Raising an event calls the listeners at once, in the order of their owners' subscriptions.
/// </summary>
public class GameObserver : SingletonStatic<GameObserver>
{
    readonly Listeners<Action> callback = new();
    readonly Listeners<Action<object?>> callbackObject = new();

    public static void LoadInit() => _ = Instance;

    public void SetListener(Enum key, Action action, SceneObject owner, Type listener) => callback.Set(key, owner, listener, action);

    public void SetListener(Enum key, Action<object?> action, SceneObject owner, Type listener) =>
        callbackObject.Set(key, owner, listener, action);

    public void RemoveListener(Enum key, SceneObject owner, Type listener)
    {
        callback.Remove(key, owner, listener);
        callbackObject.Remove(key, owner, listener);
    }

    public static void Call(Enum key) => Instance.callback.Raise(key, action => action());

    public static void Call(Enum key, object? payload) => Instance.callbackObject.Raise(key, action => action(payload));

    /// <summary>Drops every subscription.</summary>
    public static void Clear()
    {
        Instance.callback.Clear();
        Instance.callbackObject.Clear();
    }

    /// <summary>
    /// Actions by event, owner and class of the subscriber, so that subscribing again replaces. A new one takes the place that a
    /// removed one left.
    /// </summary>
    sealed class Listeners<T> where T : Delegate
    {
        readonly Dictionary<Enum, Dictionary<SceneObject, Dictionary<Type, T>>> _owners = [];

        internal void Set(Enum key, SceneObject owner, Type listener, T action)
        {
            if (!_owners.TryGetValue(key, out var owners)) _owners[key] = owners = [];
            if (!owners.TryGetValue(owner, out var actions)) owners[owner] = actions = [];
            actions[listener] = action;
            foreach (var gone in owners.Keys.Where(o => !o.IsAlive).ToList()) owners.Remove(gone);
        }

        internal void Remove(Enum key, SceneObject owner, Type listener)
        {
            if (!_owners.TryGetValue(key, out var owners) || !owners.TryGetValue(owner, out var actions)) return;
            actions.Remove(listener);
            if (actions.Count == 0) owners.Remove(owner);
        }

        internal void Raise(Enum key, Action<T> call)
        {
            if (!_owners.TryGetValue(key, out var owners)) return;
            foreach (var (owner, actions) in owners.ToArray())
                if (owner.IsActive)
                    foreach (var action in actions.Values.ToArray()) call(action);
        }

        internal void Clear() => _owners.Clear();
    }
}

/// <summary>How components subscribe: the owner is their object, the class is their own.</summary>
public static class GameObserverStatic
{
    public static void SetListener<T>(this T component, Enum key, Action action) where T : Component =>
        GameObserver.Instance.SetListener(key, action, component.Object, typeof(T));

    public static void SetListener<T>(this T component, Enum key, Action<object?> action) where T : Component =>
        GameObserver.Instance.SetListener(key, action, component.Object, typeof(T));

    /// <summary>When the program ends the bus may go first; then there is nothing to remove.</summary>
    public static void RemoveListener<T>(this T component, Enum key) where T : Component
    {
        if (GameObserver.InstanceExist) GameObserver.Instance.RemoveListener(key, component.Object, typeof(T));
    }
}
