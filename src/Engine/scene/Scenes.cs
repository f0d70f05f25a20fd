namespace Engine;

/// <summary>The one scene that is shown, and the change to another.</summary>
public static class Scenes
{
    static readonly List<string> Names = [];
    static readonly HashSet<SceneObject> Persistent = [];
    static SceneLoad? _next;

    internal static readonly List<SceneObject> RootList = [];

    public static IReadOnlyList<SceneObject> Roots => RootList;

    public static string Current { get; private set; } = "";

    /// <summary>Scenes are known by name and by their place in this list. Each is built from the template of its name.</summary>
    public static void Declare(params string[] names)
    {
        Names.Clear();
        Names.AddRange(names);
    }

    public static void Load(int index) => Load(Names[index]);

    /// <summary>Takes effect at the start of the next frame.</summary>
    public static void Load(string name) => _next = new SceneLoad(name) { Activates = true };

    /// <summary>Holds the change back until <see cref="SceneLoad.Activates"/> is set.</summary>
    public static SceneLoad LoadInBackground(string name) => _next = new SceneLoad(name);

    /// <summary>Stays when the scene changes.</summary>
    public static void Keep(SceneObject root)
    {
        root.SetParent(null);
        Persistent.Add(root);
    }

    /// <summary>Ends whatever goes on in the scene, so that none of it calls anybody before the scene goes.</summary>
    public static void Freeze()
    {
        foreach (var root in RootList)
            if (!Persistent.Contains(root)) root.Freeze();
    }

    internal static void AddRoot(SceneObject root) => RootList.Add(root);

    internal static void Change()
    {
        if (_next is not { Activates: true } load) return;
        _next = null;
        foreach (var root in RootList.ToArray())
            if (!Persistent.Contains(root)) root.DestroyNow();
        Persistent.RemoveWhere(root => !root.IsAlive);
        Components.Sweep();
        Current = load.Name;
        Assets.Instantiate(load.Name);
        load.IsDone = true;
    }

    internal static void Reset()
    {
        // What goes may create something on its way out.
        while (RootList.Count > 0) RootList[0].DestroyNow();
        Persistent.Clear();
        Names.Clear();
        _next = null;
        Current = "";
    }
}

/// <summary>A scene change under way.</summary>
public sealed class SceneLoad(string name) : IWaiting
{
    public string Name => name;

    /// <summary>0.9 when all is ready and only the permission is missing.</summary>
    public float Progress => IsDone ? 1 : 0.9f;

    public bool Activates { get; set; }

    public bool IsDone { get; internal set; }

    public bool IsWaiting => !IsDone;
}
