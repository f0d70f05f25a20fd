using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Spells out composed elements: an element named like a template becomes that template's content.</summary>
sealed partial class Composition(Problems problems)
{
    readonly Stack<string> _inside = [];

    /// <summary>Everything below, in the words of the file that it was written in.</summary>
    Tag Spell(Tag tag)
    {
        for (var i = 0; i < tag.Children.Count; i++) tag.Children[i] = Spell(tag.Children[i]);
        // Inside its own template, a name means the component that bears it.
        return tag.Name != "Component" && !_inside.Contains(tag.Name) && TemplateFile.Find(tag.Name) is { } template
            ? Open(template, tag)
            : tag;
    }

    /// <summary>The content of a template, with what its user says filled in.</summary>
    internal Tag Open(TemplateFile template, Tag use)
    {
        _inside.Push(template.Name);
        var values = new Dictionary<string, string>(template.Parameters);
        var others = new Dictionary<string, string>();
        foreach (var (name, value) in use.Attributes)
            if (values.ContainsKey(name)) values[name] = value;
            else others[name] = value;

        var slots = new Slots(use.Children, template.Slots);
        var opened = Spell(Fill(template.Root, values, slots));
        opened.Children.AddRange(slots.Rest);

        Merge(opened, others);
        opened.Role = use.Name;
        // A template that shares its name with a class is that class's screen.
        if (ComponentTypes.Find(template.Name) != null) Merge(opened, new() { ["with"] = template.Name });
        // A stock gives out copies of its own template only, not of others that are built on it.
        opened.Attributes["poolable"] = template.IsPoolable ? template.Name : "";
        _inside.Pop();
        return opened;
    }

    /// <summary>Styles and further components add up; all else is replaced.</summary>
    static void Merge(Tag tag, Dictionary<string, string> attributes)
    {
        foreach (var (name, value) in attributes)
            tag.Attributes[name] = name is "style" or "with" && tag[name] != "" ? $"{tag[name]} {value}" : value;
    }

    Tag Fill(Tag tag, Dictionary<string, string> values, Slots slots)
    {
        var filled = new Tag(tag.Name, tag.Where)
        {
            Attributes = tag.Attributes.Select(a => (a.Key, Value: Fill(a.Value, tag, values), IsGiven: a.Key is "if" or "unless" || !a.Value.Contains('{')))
                // What the user leaves out is not set at all.
                .Where(a => a.IsGiven || a.Value != "").ToDictionary(a => a.Key, a => a.Value),
            Text = Fill(tag.Text, tag, values),
        };
        foreach (var child in tag.Children)
        {
            if (child.Name == "Slot")
            {
                filled.Children.AddRange(slots.Take(child["for"]));
                continue;
            }
            var copy = Fill(child, values, slots);
            var isWanted = (!copy.Attributes.ContainsKey("if") || Holds(copy.Take("if"))) && !Holds(copy.Take("unless"));
            if (isWanted) filled.Children.Add(copy);
        }
        return filled;
    }

    static bool Holds(string value) => value is not ("" or "false" or "0");

    string Fill(string text, Tag tag, Dictionary<string, string> values) => !text.Contains('{') ? text
        : Parameter().Replace(text, found =>
        {
            if (values.TryGetValue(found.Groups[1].Value, out var value)) return value;
            problems.Add(tag.Where, $"no parameter {found.Value}");
            return "";
        });

    [GeneratedRegex(@"\{([a-z][A-Za-z]*)\}")]
    private static partial Regex Parameter();

    /// <summary>What the user of a template puts inside it. It is spelt out already.</summary>
    sealed class Slots(List<Tag> given, IReadOnlySet<string> named)
    {
        readonly List<Tag> _left = [.. given];

        internal IEnumerable<Tag> Rest => _left;

        /// <summary>Those written with one element name, or all that no other slot asks for.</summary>
        internal List<Tag> Take(string name)
        {
            var taken = _left.Where(t => name == "" ? !named.Contains(t.Role) : t.Role == name).ToList();
            _left.RemoveAll(taken.Contains);
            return taken;
        }
    }
}
