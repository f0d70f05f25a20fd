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

    public bool TakesTouches { get; set; } = true;

    /// <summary>Touches count only where the picture is at least this solid.</summary>
    public float AlphaLimit { get; set; }

    /// <summary>Enlarges the area that takes touches.</summary>
    public Padding TouchPadding { get; set; }

    /// <summary>Takes the size of the sprite, one picture pixel to a canvas unit.</summary>
    public void SetNativeSize()
    {
        if (Sprite != null) Object.Rect?.Size = Sprite.Size;
    }

    public bool IsTouchedAt(Vector2 screen) => Object.Rect?.Contains(screen, TouchPadding) ?? false;

    protected internal override void Draw(QuadList quads)
    {
        if ((Picture ?? (Texture?)Sprite) is not { } texture || Object.Rect is not { } rect || Fill <= 0) return;
        var place = KeepsAspect ? Inside(rect, texture.Size) : new Box(rect.Min, rect.Max);
        if (!quads.Sees(place)) return;

        var scope = quads.Scope;
        quads.Scope.Saturation *= Saturation;
        if (Fill < 1) quads.Scope.Clip = scope.Clip.And(OnScreen(Filled(place)));
        if (texture is Sprite sprite && sprite.Border != default) quads.AddSliced(sprite, place, Color);
        else quads.Add(texture, place, Color);
        quads.Scope = scope;
    }

    static Box Inside(Rect rect, Vector2 size)
    {
        var half = size * MathF.Min(rect.Width / size.X, rect.Height / size.Y) / 2;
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

    Box OnScreen(Box place)
    {
        var a = Object.ToWorld(new Vector3(place.Min, 0));
        var b = Object.ToWorld(new Vector3(place.Max, 0));
        var (p, q) = (new Vector2(a.X, a.Y), new Vector2(b.X, b.Y));
        return new Box(Vector2.Min(p, q), Vector2.Max(p, q));
    }
}
