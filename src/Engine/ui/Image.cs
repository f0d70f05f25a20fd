namespace Engine;

/// <summary>The direction in which <see cref="Image.Fill"/> grows.</summary>
public enum FillMode { Right, Left, Up, Down }

/// <summary>A picture that fills its rectangle; one with borders keeps them and stretches the middle.</summary>
public sealed class Image : Visual, ITouchable
{
    /// <summary>Without one, or a <see cref="Picture"/>, nothing is drawn.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>What a camera sees, in place of a sprite.</summary>
    public Picture? Picture { get; set; }

    /// <summary>Multiplied with the colours of the picture.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The share that is shown.</summary>
    public float Fill { get; set; } = 1;

    public FillMode FillMode { get; set; }

    public bool KeepsAspect { get; set; }

    /// <summary>0 is grey.</summary>
    public float Saturation { get; set; } = 1;

    /// <summary>Upper left, upper right, lower right, lower left, multiplied with the colour.</summary>
    public Color[]? CornerColors { get; set; }

    /// <summary>Around the shape of a sprite without borders.</summary>
    public Color Outline { get; set; } = Color.Clear;

    public float OutlineWidth { get; set; }

    /// <summary>A band of light that crosses the picture from -1 to 1; none while it is null.</summary>
    public float? Shine { get; set; }

    public bool TakesTouches { get; set; } = true;

    /// <summary>Touches count only where the picture is at least this solid.</summary>
    public float AlphaLimit { get; set; }

    /// <summary>Enlarges the area that takes touches.</summary>
    public Padding TouchPadding { get; set; }

    /// <summary>What a control shows in place of the sprite, such as its pressed look.</summary>
    internal Sprite? Face { get; set; }

    public bool IsTouchedAt(Vector2 screen)
    {
        if (Object.Rect is not { } rect || !rect.Contains(screen, TouchPadding)) return false;
        if (AlphaLimit <= 0 || Sprite == null) return true;
        var place = PlaceOf(Sprite, rect);
        var point = rect.ToLocal(screen);
        return place.Contains(point) && Sprite.AlphaAt(point - place.Min, place.Size) >= AlphaLimit;
    }

    protected internal override void Draw(QuadList quads)
    {
        var sprite = Face ?? Sprite;
        if ((Picture ?? (Texture?)sprite) is not { } texture || Object.Rect is not { } rect || Fill <= 0) return;
        var place = PlaceOf(texture, rect);
        if (!quads.Sees(place)) return;

        quads.Scope.Saturation *= Saturation;
        CutTo(place, quads);
        var colors = CornerColors is [var a, var b, var c, var d] ? new Corners(d * Color, a * Color, b * Color, c * Color) : Color;
        if (texture == sprite && (sprite.Border != default || sprite.Overhang != default)) quads.AddSliced(sprite, place, colors);
        else
        {
            if (OutlineWidth > 0 && Outline.A > 0)
                quads.Outline(texture, place, Box.Unit, OutlineWidth, Outline.WithAlpha(Outline.A * Color.A));
            quads.Add(texture, place, colors);
        }
        if (Shine is { } at) quads.Shine(texture, place, Box.Unit, at, Color.A);
    }

    /// <summary>Hides what <see cref="Fill"/> leaves out.</summary>
    internal void CutTo(Box place, QuadList quads)
    {
        if (Fill < 1) quads.Limit(Filled(place));
    }

    Box PlaceOf(Texture texture, Rect rect)
    {
        if (!KeepsAspect) return new Box(rect.Min, rect.Max);
        var half = texture.Size * MathF.Min(rect.Width / texture.Size.X, rect.Height / texture.Size.Y) / 2;
        var center = (rect.Min + rect.Max) / 2;
        return new Box(center - half, center + half);
    }

    Box Filled(Box all)
    {
        var rest = all.Size * (1 - Fill);
        return FillMode switch
        {
            FillMode.Left => all with { Min = all.Min + rest with { Y = 0 } },
            FillMode.Up => all with { Max = all.Max - rest with { X = 0 } },
            FillMode.Down => all with { Min = all.Min + rest with { X = 0 } },
            _ => all with { Max = all.Max - rest with { Y = 0 } }
        };
    }
}
