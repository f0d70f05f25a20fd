namespace Engine;

/// <summary>Shows a sprite in the world. Without one it shows nothing.</summary>
public sealed class SpriteView : Visual
{
    public Sprite? Sprite
    {
        get;
        set
        {
            if (field?.Bounds != value?.Bounds) Object?.Board?.Refresh();
            field = value;
        }
    }

    /// <summary>Multiplied with the colours of the sprite.</summary>
    public Color Color { get; set; } = Color.White;

    public bool FlipX { get; set => Replace(ref field, value); }

    public bool FlipY { get; set => Replace(ref field, value); }

    /// <summary>0 is grey.</summary>
    public float Saturation { get; set => Replace(ref field, value); } = 1;

    /// <summary>The share that is shown, from the left.</summary>
    public float Fill { get; set => Replace(ref field, value); } = 1;

    /// <summary>How far the left end is lifted, in world units. The right half stays: a creature wags its tail.</summary>
    public float Bend { get; set => Replace(ref field, value); }

    public Color Outline { get; set => Replace(ref field, value); } = Color.Clear;

    /// <summary>In world units.</summary>
    public float OutlineWidth { get; set => Replace(ref field, value); }

    /// <summary>A band of light that crosses the sprite from -1 to 1; none while it is null.</summary>
    public float? Shine { get; set => Replace(ref field, value); }

    /// <summary>In world units, around the object.</summary>
    public Box Bounds => Sprite?.Bounds ?? default;

    /// <summary>Without any effect, so that its sprite and colour say it all.</summary>
    internal bool IsPlain => Saturation == 1 && Fill == 1 && Shine == null && Bend == 0 && !HasOutline;

    bool HasOutline => OutlineWidth > 0 && Outline.A > 0;

    /// <summary>Where it lies, and which part of the sprite lies there.</summary>
    internal (Box Place, Box Part) Place
    {
        get
        {
            var place = Bounds;
            if (FlipX) place = new(-place.Max.X, place.Min.Y, -place.Min.X, place.Max.Y);
            if (FlipY) place = new(place.Min.X, -place.Max.Y, place.Max.X, -place.Min.Y);
            place = place with { Max = new(place.Min.X + place.Size.X * Fill, place.Max.Y) };
            var part = new Box(0, 0, Fill, 1);
            if (FlipX) part = new(1 - part.Min.X, part.Min.Y, 1 - part.Max.X, part.Max.Y);
            if (FlipY) part = new(part.Min.X, part.Max.Y, part.Max.X, part.Min.Y);
            return (place, part);
        }
    }

    protected internal override void Draw(QuadList quads)
    {
        if (Sprite == null || Fill <= 0) return;
        var (place, part) = Place;
        if (HasOutline) quads.Outline(Sprite, place, part, OutlineWidth, Outline.WithAlpha(Outline.A * Color.A));
        quads.Scope.Saturation *= Saturation;
        if (Bend == 0) quads.Add(Sprite, place, part, Color);
        else AddBent(quads, place, part);
        if (Shine is { } at) quads.Shine(Sprite, place, part, at, Color.A);
    }

    /// <summary>In upright strips, narrower toward the end that moves.</summary>
    void AddBent(QuadList quads, Box place, Box part)
    {
        ReadOnlySpan<float> cuts = [0, 0.1f, 0.2f, 0.32f, 0.5f, 1];
        for (var i = 1; i < cuts.Length; i++)
        {
            var (left, right) = (Across(cuts[i - 1]), Across(cuts[i]));
            var (low, high) = (Lift(cuts[i - 1]), Lift(cuts[i]));
            var (u0, u1) = (float.Lerp(part.Min.X, part.Max.X, cuts[i - 1]), float.Lerp(part.Min.X, part.Max.X, cuts[i]));
            quads.Add(Sprite!,
                [new(left, place.Min.Y + low), new(left, place.Max.Y + low), new(right, place.Max.Y + high), new(right, place.Min.Y + high)],
                [new(u0, part.Min.Y), new(u0, part.Max.Y), new(u1, part.Max.Y), new(u1, part.Min.Y)], Color);
        }

        float Across(float share) => float.Lerp(place.Min.X, place.Max.X, share);
        float Lift(float share) => share < 0.5f ? Bend * (1 - 2 * share) * (1 - 2 * share) : 0;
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
