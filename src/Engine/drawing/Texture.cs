using SkiaSharp;

namespace Engine;

/// <summary>Something whose pixels a quad can show.</summary>
public abstract class Texture
{
    /// <summary>Its size in its own pixels.</summary>
    public abstract Vector2 Size { get; }

    /// <summary>The pixels to show when one of its own pixels covers this many on the monitor. Null while they are being made.</summary>
    internal abstract Region? At(float scale);
}

/// <summary>A finished picture that finds room in the atlas whenever it is drawn.</summary>
public sealed class Region : Texture
{
    public static readonly Region White = Filled(SKColors.White);

    /// <summary>Takes the picture over; it must not change afterwards.</summary>
    public Region(SKImage image) => Image = image;

    public Region(SKBitmap bitmap) : this(SKImage.FromBitmap(bitmap)) { }

    internal SKImage Image { get; }

    public override Vector2 Size => new(Image.Width, Image.Height);

    internal override Region At(float scale) => this;

    static Region Filled(SKColor color)
    {
        using var bitmap = new SKBitmap(4, 4);
        bitmap.Erase(color);
        return new Region(bitmap);
    }
}
