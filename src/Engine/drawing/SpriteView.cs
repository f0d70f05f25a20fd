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

    protected internal override void Draw(QuadList quads) { }
}

/// <summary>Shows one label of a library on the sprite view beside it.</summary>
public sealed class SpriteResolver : Component
{
    public SpriteLibrary? Library { get; set { field = value; Resolve(); } }

    public string Category { get; set { field = value; Resolve(); } } = "";

    public string Label { get; set { field = value; Resolve(); } } = "";

    protected internal override void OnCreate() => Resolve();

    void Resolve()
    {
        if (Object == null || Library == null || Label == "") return;
        if (Library.Get(Category, Label) is { } sprite) Get<SpriteView>()?.Sprite = sprite;
    }
}
