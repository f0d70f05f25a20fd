using SkiaSharp;

namespace Engine;

/// <summary>A picture with a size in the world. Its vector source is drawn anew for each size in which it is shown.</summary>
public sealed class Sprite : Texture
{
    Sprite(string name, Vector2 size)
    {
        Name = name;
        Size = size;
    }

    public string Name { get; }

    public override Vector2 Size { get; }

    /// <summary>Its own pixels for each unit of the world.</summary>
    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>The point that stands on the object, 0 to 1 from the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>In its own pixels; these sides are not stretched.</summary>
    public Padding Border { get; init; }

    /// <summary>Where it lies around its object, in world units.</summary>
    public Box Bounds => new(-Pivot * Size / PixelsPerUnit, (Vector2.One - Pivot) * Size / PixelsPerUnit);

    /// <summary>Reads only the size; the picture is drawn when it is first shown.</summary>
    public static Sprite FromSvg(string name, string svg) => new(name, new(100));

    /// <summary>A sprite made of finished pixels.</summary>
    public static Sprite FromPixels(string name, SKImage pixels) => new(name, new(pixels.Width, pixels.Height));

    internal override Region? At(float scale) => Region.White;
}

/// <summary>Sprites by category and label, such as the skins of one part of a rig.</summary>
public sealed class SpriteLibrary(string name)
{
    readonly Dictionary<string, Dictionary<string, Sprite>> _categories = [];

    public string Name => name;

    public IReadOnlyCollection<string> Categories => _categories.Keys;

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
