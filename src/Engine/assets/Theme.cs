namespace Engine;

/// <summary>
/// Colours and styles by name, and short attributes for often used properties. From all files of assets/theme that begin with
/// Styles.
/// </summary>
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

    /// <summary>What the styles of its components and the named ones set, later over earlier, and the element's own attributes over all.</summary>
    internal static Dictionary<string, string> Apply(Tag tag, Problems problems)
    {
        Read();
        var all = new Dictionary<string, string>();
        foreach (var type in Words($"{tag.Name} {tag["with"]}"))
            if (Styles.ContainsKey(type)) Add(type);
        foreach (var name in Words(tag.Take("style"))) Add(name);
        foreach (var (name, value) in tag.Attributes) all[name] = value;
        return all;

        void Add(string name)
        {
            if (!Styles.TryGetValue(name, out var style))
            {
                problems.Add(tag.Where, $"no style \"{name}\"");
                return;
            }
            foreach (var basis in Words(style["style"])) Add(basis);
            foreach (var (attribute, value) in style.Attributes)
                if (attribute != "style") all[attribute] = value;
        }
    }

    static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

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
                        foreach (var (name, hex) in tag.Attributes)
                            if (Color.TryParse(hex, out var color)) Colors[name] = color;
                            else Log.Error($"{tag.Where}: '{hex}' is not a colour");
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
