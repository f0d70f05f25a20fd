namespace Engine;

/// <summary>Colours and styles by name, and short attributes for often used properties. From all files of assets/theme that begin with Styles.</summary>
static class Theme
{
    static readonly Dictionary<string, Color> Colors = [];
    static readonly Dictionary<string, Tag> Styles = [];
    static readonly Dictionary<string, string> Shorthands = [];
    static bool _read;

    internal static bool TryColor(string name, out Color color)
    {
        Read();
        return Colors.TryGetValue(name, out color);
    }

    /// <summary>"key" stands for "TextSetter.KeyString", for instance.</summary>
    internal static string Unfold(string attribute)
    {
        Read();
        return Shorthands.GetValueOrDefault(attribute, attribute);
    }

    /// <summary>What the named styles set, later ones over earlier ones, and the element's own attributes over all.</summary>
    internal static Dictionary<string, string> Apply(Tag tag, Problems problems)
    {
        Read();
        var names = tag.Take("style");
        if (names == "" && !Styles.ContainsKey(tag.Name)) return tag.Attributes;
        var all = new Dictionary<string, string>();
        foreach (var name in $"{tag.Name} {names}".Split(' ', StringSplitOptions.RemoveEmptyEntries)) Add(name);
        foreach (var (name, value) in tag.Attributes) all[name] = value;
        return all;

        void Add(string name)
        {
            if (!Styles.TryGetValue(name, out var style))
            {
                if (name != tag.Name) problems.Add(tag.Where, $"no style \"{name}\"");
                return;
            }
            foreach (var basis in style["style"].Split(' ', StringSplitOptions.RemoveEmptyEntries)) Add(basis);
            foreach (var (attribute, value) in style.Attributes)
                if (attribute != "style") all[attribute] = value;
        }
    }

    static void Read()
    {
        if (_read) return;
        _read = true;
        foreach (var file in Assets.Files.Where(f => f.Extension == "xml" && f.IsBelow("theme")))
        {
            if (Tag.Read(file) is not { Name: "Styles" } sheet) continue;
            foreach (var tag in sheet.Children)
                switch (tag.Name)
                {
                    case "Colors":
                        foreach (var (name, hex) in tag.Attributes) Colors[name] = Color.Parse(hex);
                        break;
                    case "Shorthands":
                        foreach (var (name, member) in tag.Attributes) Shorthands[name] = member;
                        break;
                    default:
                        Styles[tag.Name] = tag;
                        break;
                }
        }
    }

    internal static void Forget()
    {
        _read = false;
        Colors.Clear();
        Styles.Clear();
        Shorthands.Clear();
    }
}
