namespace Engine;

/// <summary>A template as its author wrote it.</summary>
sealed class TemplateFile
{
    static TemplateFile() => Assets.Register<TemplateFile>("templates theme", "xml",
        file => Tag.Read(file) is { Name: not "Styles" } root ? new TemplateFile(file.Name, root) : null);

    TemplateFile(string name, Tag root)
    {
        Name = name;
        Root = root;
        if (root is { Name: "Template", Children: [var content, ..] })
        {
            IsPoolable = root.Take("poolable") == "true";
            Parameters = root.Attributes;
            Root = content;
        }
        IsPoolable |= Root.Take("poolable") == "true";
        Collect(Root);
    }

    internal string Name { get; }

    internal Tag Root { get; }

    internal bool IsPoolable { get; }

    /// <summary>What a user of the template may say, and what holds otherwise.</summary>
    internal Dictionary<string, string> Parameters { get; } = [];

    /// <summary>Element names that have a place of their own inside.</summary>
    internal HashSet<string> Slots { get; } = [];

    internal static TemplateFile? Find(string name) => Assets.Find<TemplateFile>(name);

    void Collect(Tag tag)
    {
        if (tag is { Name: "Slot" } && tag["for"] != "") Slots.Add(tag["for"]);
        tag.Children.ForEach(Collect);
    }
}
