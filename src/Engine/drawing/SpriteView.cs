namespace Engine;

/// <summary>Shows a sprite in the world. Without one it shows nothing.</summary>
public sealed class SpriteView : Visual
{
    public Sprite? Sprite { get; set; }

    /// <summary>Multiplied with the colours of the sprite.</summary>
    public Color Color { get; set; } = Color.White;

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    /// <summary>0 is grey.</summary>
    public float Saturation { get; set; } = 1;

    /// <summary>The share that is shown, from the left.</summary>
    public float Fill { get; set; } = 1;

    public Color Outline { get; set; } = Color.Clear;

    /// <summary>In world units.</summary>
    public float OutlineWidth { get; set; }

    /// <summary>In world units, around the object.</summary>
    public Box Bounds => Sprite?.Bounds ?? default;

    protected internal override void Draw(QuadList quads)
    {
        if (Sprite == null || Fill <= 0) return;
        var place = Sprite.Bounds;
        if (FlipX) place = new(-place.Max.X, place.Min.Y, -place.Min.X, place.Max.Y);
        if (FlipY) place = new(place.Min.X, -place.Max.Y, place.Max.X, -place.Min.Y);
        var part = Box.Unit;
        if (Fill < 1)
        {
            place = place with { Max = new(place.Min.X + place.Size.X * Fill, place.Max.Y) };
            part = new(0, 0, Fill, 1);
        }
        if (FlipX) part = new(1 - part.Min.X, part.Min.Y, 1 - part.Max.X, part.Max.Y);
        if (FlipY) part = new(part.Min.X, part.Max.Y, part.Max.X, part.Min.Y);
        if (OutlineWidth > 0 && Outline.A > 0) quads.Outline(Sprite, place, part, OutlineWidth, Outline.WithAlpha(Outline.A * Color.A));
        quads.Scope.Saturation *= Saturation;
        quads.Add(Sprite, place, part, Color);
    }
}

/// <summary>Shows one label of a library on the sprite view beside it.</summary>
public sealed class SpriteResolver : Component
{
    public SpriteLibrary? Library { get; set { field = value; Resolve(); } }

    public string Category { get; set { field = value; Resolve(); } } = "";

    public string Label { get; set { field = value; Resolve(); } } = "";

    protected internal override void OnCreate() => Resolve();

    /// <summary>An unknown label keeps the last sprite.</summary>
    void Resolve()
    {
        if (Object == null || Library == null || Label == "") return;
        if (Library.Get(Category, Label) is { } sprite) Get<SpriteView>()?.Sprite = sprite;
        else if (Library.Misses.Add((Category, Label))) Log.Warning($"{Library.Name} has no '{Category}/{Label}'");
    }
}
