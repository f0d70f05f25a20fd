namespace Engine;

/// <summary>Turns plain elements into the parts of a template.</summary>
sealed class TemplateReader(List<Part> parts, Problems problems)
{
    readonly List<(int Part, Type Type, Tag Tag, Action<Value> Take, string Text)> _references = [];

    internal void Read(Tag root)
    {
        Read(root, -1, onCanvas: root.Name != "World");
        // Only now everything that could be meant is known.
        foreach (var (part, type, tag, take, name) in _references)
            if (FindNear(part, name) is >= 0 and var index && Holds(index, type)) take(new Value.Reference(index, type));
            else problems.Add(tag.Where, $"no {type.Name} called {name}");
    }

    void Read(Tag tag, int parent, bool onCanvas)
    {
        Dictionary<string, string> attributes = [];
        Guarded(tag, "style", () => attributes = new(Theme.Apply(tag, problems)));
        string Take(string name, string otherwise = "") => attributes.Remove(name, out var value) ? value : otherwise;
        Vector3 Numbers(string name, string otherwise)
        {
            var (text, numbers) = (Take(name, otherwise), Vector3.Zero);
            Guarded(tag, name, () => numbers = (Vector3)ValueText.Read(typeof(Vector3), text)!);
            return numbers;
        }

        var name = Take("name", tag.Role);
        var types = $"{tag.Name} {Take("with")}".Split(' ', StringSplitOptions.RemoveEmptyEntries);
        onCanvas |= types.Contains(nameof(Canvas));
        var part = new Part(name, parent)
        {
            IsActive = Take("active", "true") == "true",
            Layer = Take("layer") is not "" and var layer ? Layers.Get(layer) ?? 0 : 0,
            PoolableAs = Take("poolable"),
            Position = onCanvas ? default : Numbers("at", "0"),
            Angles = Numbers("angles", "0"),
            Scale = Numbers("scale", "1"),
        };
        parts.Add(part);
        var index = parts.Count - 1;
        if (onCanvas) part.Components.Add(typeof(Rect));
        foreach (var type in types)
            if (type is not ("Object" or "World")) Component(part, type, tag);
        if (onCanvas) Guarded(tag, "place", () => part.Rect = Placement.Take(attributes, part.Components,
            parent < 0 ? [] : parts[parent].Components, attributes.TryGetValue("sprite", out var picture) ? SizeOf(picture) : default));
        if (part.Rect?.SpeaksToLine == true) Component(part, nameof(LayoutItem), tag);

        if (tag.Text != "") attributes["text"] = tag.Text;
        foreach (var (attribute, text) in attributes) Set(index, tag, attribute, text);

        foreach (var child in tag.Children)
            if (child.Name == "Component") ReadComponent(index, child);
            else Read(child, index, onCanvas);
        part.Length = parts.Count - index;
    }

    /// <summary>A picture that does not stretch has a size of its own.</summary>
    static Vector2 SizeOf(string picture) => Assets.Find<Sprite>(picture) is { Border: var border, Overhang: var over } sprite && border == default
        ? sprite.Size - new Vector2(over.Across, over.Upright)
        : default;

    /// <summary>The place of a component in the object; one that is missing is added.</summary>
    int Component(Part part, string name, Tag tag)
    {
        if (ComponentTypes.Find(name) is not { } type)
        {
            problems.Add(tag.Where, $"no component or template {name}");
            return -1;
        }
        var index = part.Components.FindIndex(type.IsAssignableFrom);
        if (index >= 0) return index;
        part.Components.Add(type);
        return part.Components.Count - 1;
    }

    void Set(int index, Tag tag, string attribute, string text)
    {
        var part = parts[index];
        var full = Theme.Unfold(attribute);
        if (full.Split('.') is [var type, var property])
        {
            if (Component(part, type, tag) is >= 0 and var component) Set(index, component, tag, property, text);
            return;
        }
        for (var i = 0; i < part.Components.Count; i++)
            // The place has words of its own; "size" is that of a text.
            if (part.Components[i] != typeof(Rect) && ComponentTypes.Find(part.Components[i], full) != null)
            {
                Set(index, i, tag, full, text);
                return;
            }
        problems.Add(tag.Where, $"{part.Name} has no {attribute}");
    }

    void Set(int index, int component, Tag tag, string property, string text)
    {
        var part = parts[index];
        if (ComponentTypes.Find(part.Components[component], property) is { } member)
            Read(index, member.Type, tag, property, text, value => part.Values.Add((component, member, value)));
        else problems.Add(tag.Where, $"{part.Components[component].Name} has no {property}");
    }

    /// <summary>An element that sets one component, with lists and records as elements inside it.</summary>
    void ReadComponent(int index, Tag tag)
    {
        var part = parts[index];
        if (Component(part, tag.Take("type"), tag) is not (>= 0 and var component)) return;
        foreach (var (property, text) in tag.Attributes) Set(index, component, tag, property, text);
        foreach (var child in tag.Children)
            if (ComponentTypes.Find(part.Components[component], child.Name) is { } member)
                ReadElement(index, member.Type, child, value => part.Values.Add((component, member, value)));
            else problems.Add(child.Where, $"{part.Components[component].Name} has no {child.Name}");
    }

    void ReadElement(int index, Type type, Tag tag, Action<Value> take)
    {
        if (tag.Text != "")
        {
            Read(index, type, tag, tag.Name, tag.Text, take);
            return;
        }
        if (Value.Several.Is(type))
        {
            var items = new Value[tag.Children.Count];
            for (var i = 0; i < items.Length; i++)
            {
                var at = i;
                ReadElement(index, Value.Several.ItemOf(type), tag.Children[i], value => items[at] = value);
            }
            take(new Value.Several(type, items));
            return;
        }
        var members = new List<(Member, Value)>();
        take(new Value.Record(type, members));
        foreach (var (name, text) in tag.Attributes)
            if (ComponentTypes.Find(type, name) is { } member)
                Read(index, member.Type, tag, name, text, value => members.Add((member, value)));
            else problems.Add(tag.Where, $"{type.Name} has no {name}");
        foreach (var child in tag.Children)
            if (ComponentTypes.Find(type, child.Name) is { } member)
                ReadElement(index, member.Type, child, value => members.Add((member, value)));
            else problems.Add(child.Where, $"{type.Name} has no {child.Name}");
    }

    void Read(int index, Type type, Tag tag, string name, string text, Action<Value> take)
    {
        if (type == typeof(SceneObject) || type.IsSubclassOf(typeof(Component)))
        {
            _references.Add((index, type, tag, take, text.TrimStart('#')));
            return;
        }
        if (type != typeof(string) && Value.Several.Is(type))
        {
            var texts = text.Split(text.Contains(',') ? ',' : ' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            var items = new Value[texts.Length];
            for (var i = 0; i < items.Length; i++)
            {
                var at = i;
                Read(index, Value.Several.ItemOf(type), tag, name, texts[i], value => items[at] = value);
            }
            take(new Value.Several(type, items));
            return;
        }
        Guarded(tag, name, () =>
        {
            var value = text == "" && type != typeof(string) ? null : ValueText.Read(type, text);
            if (value == null && text != "") Log.Warning($"{tag.Where}: no {type.Name} called {text}");
            if (value != null) take(new Value.Fixed(value));
        });
    }

    void Guarded(Tag tag, string attribute, Action read)
    {
        try
        {
            read();
        }
        catch (Exception wrong) when (wrong is FormatException or ArgumentException or OverflowException
            or System.Reflection.TargetInvocationException)
        {
            problems.Add(tag.Where, $"{attribute}: {(wrong.InnerException ?? wrong).Message}");
        }
    }

    /// <summary>The nearest of that name: below the object itself, then below its parent, and so on.</summary>
    int FindNear(int from, string name)
    {
        for (var up = from; up >= 0; up = parts[up].Parent)
            for (var i = up; i < up + parts[up].Length; i++)
                if (parts[i].Name == name) return i;
        return -1;
    }

    bool Holds(int index, Type type) => type == typeof(SceneObject) || parts[index].Components.Exists(type.IsAssignableFrom);
}
