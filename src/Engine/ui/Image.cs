namespace Engine;

/// <summary>How far <see cref="Image.Fill"/> shows the picture: in which direction it grows.</summary>
public enum FillMode { Right, Left, Up, Down, Clockwise, CounterClockwise }

/// <summary>A picture that fills its rectangle, stretched by its borders if it has any.</summary>
public sealed class Image : Component
{
    /// <summary>Without one, or a <see cref="Picture"/>, nothing is drawn.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>What a camera sees, in place of a sprite.</summary>
    public Picture? Picture { get; set; }

    public Color Color { get; set; } = Color.White;

    public float Fill { get; set; } = 1;

    public FillMode FillMode { get; set; }

    public bool KeepsAspect { get; set; }

    public bool FlipX { get; set; }

    public float Saturation { get; set; } = 1;

    public bool TakesTouches { get; set; } = true;

    /// <summary>Touches count only where the picture is at least this solid.</summary>
    public float AlphaLimit { get; set; }

    /// <summary>Enlarges the area that takes touches.</summary>
    public Padding TouchPadding { get; set; }

    /// <summary>Takes the size of the sprite, one picture pixel to a canvas unit.</summary>
    public void SetNativeSize()
    {
        if (Sprite != null && Object.Rect is { } rect) rect.Size = Sprite.Size;
    }
}
