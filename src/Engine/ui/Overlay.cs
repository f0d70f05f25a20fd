namespace Engine;

/// <summary>
/// A second picture on an object, above the first: the icon of a button, the outline of a tinted row.
/// It is no child, because screens count children.
/// </summary>
public sealed class Overlay : Visual
{
    public Sprite? Sprite { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>Without a size it fills the rectangle.</summary>
    public Vector2 Size { get; set; }

    /// <summary>From the middle, when it has a size.</summary>
    public Vector2 Offset { get; set; }

    protected internal override void Draw(QuadList quads)
    {
        if (Sprite == null || Object.Rect is not { } rect) return;
        var middle = (rect.Min + rect.Max) / 2 + Offset;
        var place = Size == Vector2.Zero ? new Box(rect.Min, rect.Max) : new Box(middle - Size / 2, middle + Size / 2);
        var scope = quads.Scope;
        // The shine of a gauge ends where the gauge does.
        Get<Image>()?.CutTo(place, quads);
        quads.AddSliced(Sprite, place, Color);
        quads.Scope = scope;
    }
}
