namespace Engine;

/// <summary>Sprites by category and label, such as the skins of one part of a rig.</summary>
public sealed class SpriteLibrary(string name)
{
    readonly Dictionary<string, Dictionary<string, Sprite>> _categories = [];

    public string Name => name;

    public IReadOnlyCollection<string> Categories => _categories.Keys;

    /// <summary>What was asked for in vain, so that the log says it once.</summary>
    internal HashSet<(string, string)> Misses { get; } = [];

    public void Add(string category, string label, Sprite sprite)
    {
        if (!_categories.TryGetValue(category, out var labels)) _categories[category] = labels = [];
        labels[label] = sprite;
    }

    public Sprite? Get(string category, string label) =>
        _categories.TryGetValue(category, out var labels) ? labels.GetValueOrDefault(label) : null;

    public IReadOnlyCollection<string> Labels(string category) =>
        _categories.TryGetValue(category, out var labels) ? labels.Keys : [];
}
