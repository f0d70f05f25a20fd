namespace Engine;

/// <summary>A template ready to be copied: its objects from top to bottom, with their components and what is set on them.</summary>
sealed class Template
{
    static readonly Dictionary<string, Template> Known = [];

    readonly List<Part> _parts = [];

    Template(TemplateFile file, Problems problems)
    {
        Name = file.Name;
        Problems = problems;
        var root = new Composition(problems).Open(file, new Tag(file.Name, file.Root.Where));
        new TemplateReader(_parts, problems).Read(root);
    }

    internal string Name { get; }

    internal Problems Problems { get; }

    /// <summary>Null when there is no template of that name.</summary>
    internal static Template? Find(string name, Problems? problems = null)
    {
        if (Known.TryGetValue(name, out var template)) return template;
        if (TemplateFile.Find(name) is not { } file) return null;
        return Known[name] = new Template(file, problems ?? new Problems());
    }

    /// <summary>Whether a copy would have an object of that name with a component of that kind.</summary>
    internal bool Holds(string name, Type component) => _parts.Exists(part => part.Name == name && part.Is(component));

    /// <summary>For each object with such a component: itself and everything below.</summary>
    internal IEnumerable<List<Part>> PartsOf(Type component) =>
        from at in Enumerable.Range(0, _parts.Count)
        where _parts[at].Is(component)
        select _parts.GetRange(at, _parts[at].Length);

    internal IEnumerable<object?> ValuesOf(string property) =>
        from part in _parts
        from set in part.Values
        where set.Member.Name == property && set.Value is Value.Fixed
        select ((Value.Fixed)set.Value).Content;

    internal static void Forget()
    {
        Known.Clear();
        Theme.Forget();
    }

    internal SceneObject Copy(SceneObject? parent)
    {
        var copy = new SceneObject[_parts.Count];
        for (var i = 0; i < copy.Length; i++)
        {
            var part = _parts[i];
            copy[i] = new SceneObject(part.Name, i == 0 ? parent : copy[part.Parent]) { Layer = part.Layer };
            // Components come to life together, when all values are set.
            if (i == 0) copy[i].Sleep();
            if (!part.IsActive) copy[i].Active = false;
            foreach (var type in part.Components) copy[i].Add(type);
            part.Place(copy[i]);
        }
        for (var i = 0; i < copy.Length; i++)
        {
            var components = copy[i].AllComponents;
            foreach (var (component, member, value) in _parts[i].Values)
                member.Set(components[component], value.For(copy));
            if (_parts[i].PoolableAs is not "" and var name) Stock.Mark(copy[i], name);
        }
        copy[0].Awake();
        TemplateWatch.Remember(this, copy);
        return copy[0];
    }

    /// <summary>
    /// Brings a copy of an earlier state in line with this one. What the game has set stays, unless the template says something
    /// new of it.
    /// </summary>
    /// <returns>False when the objects have become others.</returns>
    internal bool Update(SceneObject[] copy, Template earlier)
    {
        if (_parts.Count != earlier._parts.Count) return false;
        for (var i = 0; i < copy.Length; i++)
            if (!_parts[i].IsLike(earlier._parts[i])) return false;
        for (var i = 0; i < copy.Length; i++)
        {
            var (now, before) = (_parts[i], earlier._parts[i]);
            if (!copy[i].IsAlive) continue;
            if (now.Rect != before.Rect) now.Place(copy[i]);
            var components = copy[i].AllComponents;
            foreach (var set in now.Values.Except(before.Values)) set.Member.Set(components[set.Component], set.Value.For(copy));
        }
        return true;
    }

    /// <summary>Gives the outermost object the place, size and scale of the template back.</summary>
    internal void PlaceAgain(SceneObject copy) => _parts[0].Place(copy);
}

/// <summary>One object of a template.</summary>
sealed class Part(string name, int parent)
{
    internal string Name => name;

    internal int Parent => parent;

    /// <summary>Itself and everything below.</summary>
    internal int Length { get; set; } = 1;

    internal bool IsActive { get; init; }

    internal int Layer { get; init; }

    /// <summary>The template whose stock takes it back; empty for most.</summary>
    internal string PoolableAs { get; init; } = "";

    internal List<Type> Components { get; } = [];

    internal List<(int Component, Member Member, Value Value)> Values { get; } = [];

    internal Placement? Rect { get; set; }

    internal Vector3 Position { get; init; }

    internal Vector3 Angles { get; init; }

    internal Vector3 Scale { get; init; }

    internal bool Is(Type component) => component == typeof(SceneObject) || Components.Exists(component.IsAssignableFrom);

    internal bool IsLike(Part other) => Name == other.Name && Parent == other.Parent && Components.SequenceEqual(other.Components);

    internal void Place(SceneObject copy)
    {
        if (Rect != null) Rect.Apply(copy);
        else copy.LocalPosition = Position;
        copy.LocalAngles = Angles;
        copy.LocalScale = Scale;
    }
}
