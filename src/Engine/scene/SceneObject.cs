namespace Engine;

/// <summary>A named thing in the scene: a place in the hierarchy, a placement in the world, and components.</summary>
public sealed partial class SceneObject
{
    static readonly List<SceneObject> Marked = [];

    readonly List<SceneObject> _children = [];
    readonly List<Component> _components = [];
    bool _self = true, _marked, _asleep;

    public SceneObject(string name, SceneObject? parent = null)
    {
        MainThread.RefuseOthers();
        Name = name;
        IsActive = true;
        Parent = parent;
        if (parent == null) Scenes.AddRoot(this);
        else parent._children.Add(this);
        parent?.Board?.Refresh();
        RefreshActive();
    }

    public string Name { get; set; }

    /// <summary>The set of cameras that see it; inherited by nothing, copied with the template.</summary>
    public int Layer { get; set; }

    public bool IsAlive { get; private set; } = true;

    /// <summary>Its own flag. It only shows when all ancestors are active too.</summary>
    public bool Active
    {
        get => _self;
        set
        {
            if (_self == value) return;
            _self = value;
            RefreshActive();
            Parent?.ChildrenChanged();
        }
    }

    public bool IsActive { get; private set; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => _children;

    public int ChildCount => _children.Count;

    public IReadOnlyList<Component> AllComponents => _components;

    /// <summary>The lists themselves, for what walks the whole scene in every frame.</summary>
    internal List<Component> ComponentList => _components;

    internal List<SceneObject> ChildList => _children;

    /// <summary>The board that has gathered its sprites and must hear of changes.</summary>
    internal BoardView? Board { get; set; }

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            var from = siblings.IndexOf(this);
            var to = Math.Clamp(value, 0, siblings.Count - 1);
            if (from == to) return;
            siblings.RemoveAt(from);
            siblings.Insert(to, this);
            Parent?.ChildrenChanged();
        }
    }

    List<SceneObject> Siblings => Parent?._children ?? Scenes.RootList;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>Moves it below another parent, keeping its place in the world or its local values.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        if (parent == Parent) return;
        for (var up = parent; up != null; up = up.Parent)
            if (up == this) throw new InvalidOperationException($"{Name} cannot become its own descendant");

        var (position, rotation, scale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        var old = Parent;
        Siblings.Remove(this);
        Parent = parent;
        Siblings.Add(this);
        MarkMoved();
        Rect?.Forget();
        if (keepWorld)
        {
            Rotation = rotation;
            WorldScale = scale;
            Position = position;
        }
        RefreshActive();
        Board?.Refresh();
        parent?.Board?.Refresh();
        Board = null;
        old?.ChildrenChanged();
        parent?.ChildrenChanged();
        foreach (var component in _components.ToArray()) component.OnHierarchyChanged();
    }

    void ChildrenChanged()
    {
        for (var i = 0; i < _components.Count; i++) _components[i].OnHierarchyChanged();
    }

    /// <summary>A new size is news for all components, except for the layout that gave it.</summary>
    internal void TellSize(bool byLayout)
    {
        for (var i = 0; i < _components.Count; i++)
            if (!byLayout || _components[i] is not LayoutGroup) _components[i].OnHierarchyChanged();
    }

    // --- Components

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type)!);

    Component Add(Component component)
    {
        MainThread.RefuseOthers();
        component.Object = this;
        _components.Add(component);
        Components.Add(component);
        Board?.Refresh();
        if (component is Rect rect) Rect = rect;
        if (IsAsleep) return component;
        component.Create();
        component.Join();
        return component;
    }

    public void Remove(Component component)
    {
        component.Destroy();
        _components.Remove(component);
        if (component == Rect) Rect = null;
    }

    public T? Get<T>() where T : class
    {
        for (var i = 0; i < _components.Count; i++)
            if (_components[i] is T match) return match;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first in hierarchy order, itself included.</summary>
    public T? GetInChildren<T>(bool inactive = false) where T : class
    {
        if (!inactive && !IsActive) return null;
        if (Get<T>() is { } own) return own;
        for (var i = 0; i < _children.Count; i++)
            if (_children[i].GetInChildren<T>(inactive) is { } found) return found;
        return null;
    }

    /// <summary>All in hierarchy order, itself included.</summary>
    public List<T> GetAllInChildren<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, inactive);
        return found;
    }

    void Collect<T>(List<T> found, bool inactive) where T : class
    {
        if (!inactive && !IsActive) return;
        foreach (var component in _components)
            if (component is T match) found.Add(match);
        foreach (var child in _children) child.Collect(found, inactive);
    }

    /// <summary>The nearest upwards, itself included.</summary>
    public T? GetInParent<T>() where T : class
    {
        for (var up = this; up != null; up = up.Parent)
            if (up.Get<T>() is { } found) return found;
        return null;
    }

    // --- Looking up

    /// <summary>The first active object of that name in the whole scene.</summary>
    public static SceneObject? Find(string name)
    {
        foreach (var root in Scenes.Roots)
            if (FindActive(root, name) is { } found) return found;
        return null;
    }

    static SceneObject? FindActive(SceneObject from, string name)
    {
        if (!from.IsActive) return null;
        if (from.Name == name) return from;
        foreach (var child in from._children)
            if (FindActive(child, name) is { } found) return found;
        return null;
    }

    /// <summary>Itself or the first descendant of that name, inactive ones included.</summary>
    public SceneObject? FindChild(string name)
    {
        if (Name == name) return this;
        for (var i = 0; i < _children.Count; i++)
            if (_children[i].FindChild(name) is { } found) return found;
        return null;
    }

    /// <summary>The same, with a component of that kind.</summary>
    public T? FindChild<T>(string name) where T : class
    {
        if (Name == name && Get<T>() is { } own) return own;
        for (var i = 0; i < _children.Count; i++)
            if (_children[i].FindChild<T>(name) is { } found) return found;
        return null;
    }

    /// <summary>What must be there: itself or the first descendant of that name, inactive ones included.</summary>
    public SceneObject Part(string name) => FindChild(name) ?? throw new InvalidOperationException($"{this} has no {name}");

    /// <summary>The same, with a component of that kind.</summary>
    public T Part<T>(string name) where T : class =>
        FindChild<T>(name) ?? throw new InvalidOperationException($"{this} has no {typeof(T).Name} called {name}");

    public SceneObject? Child(int index) => index >= 0 && index < _children.Count ? _children[index] : null;

    /// <summary>Follows names of direct children: "Panel/Body/Title".</summary>
    public SceneObject? Child(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            at = at._children.Find(c => c.Name == name);
            if (at == null) return null;
        }
        return at;
    }

    public bool IsBelow(SceneObject ancestor)
    {
        for (var up = this; up != null; up = up.Parent)
            if (up == ancestor) return true;
        return false;
    }

    // --- Coming and going

    /// <summary>While a copy is being put together, its components wait for <see cref="Awake"/>.</summary>
    internal bool IsAsleep => _asleep || (Parent?.IsAsleep ?? false);

    internal void Sleep() => _asleep = true;

    /// <summary>
    /// Creates all waiting components: parts before what is made of them. Only then they join in, from the outside to the inside,
    /// so that what is hidden while a screen sets itself up is never shown.
    /// </summary>
    internal void Awake()
    {
        _asleep = false;
        if (IsAsleep) return;
        CreateAll();
        JoinAll();
    }

    void CreateAll()
    {
        for (var i = 0; i < _children.Count; i++) _children[i].CreateAll();
        for (var i = 0; i < _components.Count; i++) _components[i].Create();
    }

    void JoinAll()
    {
        for (var i = 0; i < _components.Count; i++) _components[i].Join();
        for (var i = 0; i < _children.Count; i++) _children[i].JoinAll();
    }

    void RefreshActive()
    {
        MainThread.RefuseOthers();
        var active = _self && (Parent?.IsActive ?? true);
        if (active == IsActive) return;
        IsActive = active;
        Board?.Refresh();
        foreach (var component in _components.ToArray())
        {
            component.RefreshEffective();
            if (!active) component.StopAllRoutines();
        }
        foreach (var child in _children.ToArray()) child.RefreshActive();
    }

    /// <summary>Marks it. It stays whole until the destruction step of this frame.</summary>
    public void Destroy()
    {
        MainThread.RefuseOthers();
        if (_marked || !IsAlive) return;
        _marked = true;
        Marked.Add(this);
    }

    internal bool IsMarked => _marked || (Parent?.IsMarked ?? false);

    /// <summary>It stays in the picture until it is destroyed, and nothing in it runs any more.</summary>
    internal void Freeze()
    {
        _marked = true;
        Tweens.KillBelow(this);
    }

    internal static bool DestroyMarked()
    {
        if (Marked.Count == 0) return false;
        for (var i = 0; i < Marked.Count; i++) Marked[i].DestroyNow();
        Marked.Clear();
        return true;
    }

    internal void DestroyNow()
    {
        if (!IsAlive) return;
        Perish();
        Siblings.Remove(this);
        Board?.Refresh();
        Parent?.ChildrenChanged();
    }

    void Perish()
    {
        foreach (var component in _components.ToArray()) component.Destroy();
        foreach (var child in _children.ToArray()) child.Perish();
        IsAlive = false;
        IsActive = false;
    }

    public override string ToString() => Parent == null ? Name : $"{Parent}/{Name}";
}
