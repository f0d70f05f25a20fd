using SkiaSharp;

namespace Engine;

/// <summary>Something whose pixels a quad can show.</summary>
public abstract class Texture
{
    /// <summary>Its size in its own pixels.</summary>
    public abstract Vector2 Size { get; }

    /// <summary>The part that is not empty, 0 to 1 from the lower left; all of it as long as nobody knows.</summary>
    internal virtual Box Content => Box.Unit;

    /// <summary>The pixels to show when one of its own pixels covers this many on the monitor. Null while they are being made.</summary>
    internal abstract Region? At(float scale);
}

/// <summary>A finished picture that finds room in the atlas whenever it is drawn.</summary>
public sealed class Region : Texture
{
    public static readonly Region White = Filled(SKColors.White);

    SKImage? _image;
    bool _isHandedOver;

    /// <summary>Where the atlas has put it; only true while <see cref="Age"/> is the atlas's own.</summary>
    internal int Page, X, Y, Age;

    /// <summary>The last frame that needed it.</summary>
    internal int Seen;

    /// <summary>Takes the picture over; it must not change afterwards.</summary>
    public Region(SKImage image) : this(image, Box.Unit) { }

    /// <param name="content">Only this part will ever be shown, 0 to 1 from the lower left.</param>
    internal Region(SKImage image, Box content) : this(Math.Min(image.Width, Atlas.LargestSide), Math.Min(image.Height, Atlas.LargestSide))
    {
        _image = Readable(image, Width, Height);
        Crop = SKRectI.Floor(new SKRect(content.Min.X * Width, (1 - content.Max.Y) * Height, content.Max.X * Width, (1 - content.Min.Y) * Height));
        Crop = SKRectI.Intersect(new(0, 0, Width, Height), new(Crop.Left, Crop.Top, Crop.Right + 1, Crop.Bottom + 1));
    }

    public Region(SKBitmap bitmap) : this(SKImage.FromBitmap(bitmap)) { }

    /// <summary>Mere room, for what the graphics card draws itself.</summary>
    internal Region(int width, int height)
    {
        (Width, Height) = (width, height);
        Crop = new(0, 0, width, height);
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>The pixels that need a place in the atlas.</summary>
    internal SKRectI Crop { get; }

    internal bool HasPixels => _image != null;

    internal long Bytes => 4L * Width * Height;

    /// <summary>Whoever made it can do so again, so it need not lie in memory and in the atlas.</summary>
    internal bool CanBeMadeAgain { get; init; }

    /// <summary>The atlas had its only pixels, and needed the room.</summary>
    internal bool IsLost => _isHandedOver && (Age != Atlas.Age || !Loop.HasWindow);

    /// <summary>The atlas has its pixels now.</summary>
    internal void HandOver()
    {
        if (!CanBeMadeAgain) return;
        _image?.Dispose();
        (_image, _isHandedOver) = (null, true);
    }

    internal SKImage Image => _image ?? throw new InvalidOperationException("Only the graphics card has these pixels");

    public override Vector2 Size => new(Width, Height);

    internal override Region At(float scale) => this;

    static Region Filled(SKColor color)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(4, 4, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(color);
        return new Region(bitmap);
    }

    /// <summary>The atlas copies bytes, so their order must be its own, and it takes no picture larger than a page.</summary>
    static SKImage Readable(SKImage image, int width, int height)
    {
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        if (image.ColorType == info.ColorType && image.AlphaType != SKAlphaType.Unpremul && image.Info.Size == info.Size && image.PeekPixels() != null)
            return image;
        using var bitmap = new SKBitmap(info);
        image.ScalePixels(bitmap.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return SKImage.FromBitmap(bitmap);
    }
}
