using System.Reflection;

namespace Engine;

/// <summary>All living components that want to hear of each frame, in the order of their creation.</summary>
static class Components
{
    static readonly Dictionary<Type, bool> Updating = [];
    static readonly List<Component> All = [];

    internal static void Add(Component component)
    {
        if (WantsUpdates(component.GetType())) All.Add(component);
    }

    static bool WantsUpdates(Type type)
    {
        if (Updating.TryGetValue(type, out var wants)) return wants;
        string[] callbacks =
            [nameof(Component.OnStart), nameof(Component.OnUpdate), nameof(Component.OnLateUpdate), nameof(Component.OnPause), nameof(Component.OnFocus)];
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        wants = callbacks.Any(name => type.GetMethod(name, own)!.DeclaringType != typeof(Component));
        return Updating[type] = wants;
    }

    internal static void Update()
    {
        // One that joins during the pass waits for the next frame.
        var count = All.Count;
        for (var i = 0; i < count; i++)
        {
            var component = All[i];
            if (!component.WasEffective || component.Object.IsMarked) continue;
            if (!component.Started)
            {
                component.Started = true;
                Guard.Run(static c => c.OnStart(), component);
                if (!component.WasEffective) continue;
            }
            Guard.Run(static c => c.OnUpdate(), component);
        }
    }

    internal static void LateUpdate()
    {
        var count = All.Count;
        for (var i = 0; i < count; i++)
            if (All[i] is { WasEffective: true, Started: true } component && !component.Object.IsMarked)
                Guard.Run(static c => c.OnLateUpdate(), component);
    }

    internal static void Tell(Action<Component> call)
    {
        foreach (var component in All.ToArray())
            if (component.IsAlive) Guard.Run(call, component);
    }

    internal static void Sweep() => All.RemoveAll(c => !c.IsAlive);

    internal static void Reset() => All.Clear();
}
