namespace Engine;

/// <summary>
/// Sprites by category and label, such as the skins of one part of a rig. A folder of art whose files are all called
/// "Category-label" is a library of the folder's name.
/// </summary>
public sealed class SpriteLibrary(string name)
{
    readonly Dictionary<string, Dictionary<string, Lazy<Sprite?>>> _categories = [];

    static SpriteLibrary() => Assets.Register(() => Assets.Files
        .Where(f => f.Extension == "svg" && f.IsBelow("art"))
        .GroupBy(f => f.Folder)
        .Where(folder => folder.All(f => f.Name.IndexOf('-') > 0 && char.IsUpper(f.Name[0])))
        .Select(Read));

    public string Name => name;

    /// <summary>What was asked for in vain, so that the log says it once.</summary>
    internal HashSet<(string, string)> Misses { get; } = [];

    public void Add(string category, string label, Sprite sprite) => Add(category, label, new Lazy<Sprite?>(sprite));

    void Add(string category, string label, Lazy<Sprite?> sprite)
    {
        if (!_categories.TryGetValue(category, out var labels)) _categories[category] = labels = [];
        labels[label] = sprite;
    }

    public Sprite? Get(string category, string label) =>
        _categories.TryGetValue(category, out var labels) ? labels.GetValueOrDefault(label)?.Value : null;

    static (string, SpriteLibrary) Read(IGrouping<string, AssetFile> files)
    {
        var library = new SpriteLibrary(files.Key[(files.Key.LastIndexOf('/') + 1)..]);
        foreach (var file in files)
        {
            var dash = file.Name.IndexOf('-');
            library.Add(file.Name[..dash], file.Name[(dash + 1)..], new Lazy<Sprite?>(() => Assets.Sprite($"{library.Name}/{file.Name}")));
        }
        return (library.Name, library);
    }
}
