using System.Globalization;
using System.Xml;
using SkiaSharp;

namespace Engine;

/// <summary>A picture with a size in the world. Its vector source is drawn anew for each size in which it is shown.</summary>
public sealed class Sprite : Texture
{
    readonly Rasters? _rasters;
    readonly Region? _pixels;
    SKBitmap? _shape;

    /// <summary>A sprite of vector art. The source is read on another thread when it is first shown.</summary>
    /// <param name="origin">What the log calls it when the source is broken.</param>
    public Sprite(string name, string origin, Vector2 size, Func<string> readSvg)
    {
        Name = name;
        Size = size;
        _rasters = new Rasters(origin, size, readSvg);
    }

    public Sprite(string name, string svg) : this(name, name, SizeOf(name, svg), () => svg) { }

    /// <summary>A sprite of finished pixels.</summary>
    public Sprite(string name, SKImage pixels)
    {
        Name = name;
        Size = new(pixels.Width, pixels.Height);
        _pixels = new Region(pixels);
    }

    public string Name { get; }

    public override Vector2 Size { get; }

    /// <summary>Its own pixels for each unit of the world.</summary>
    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>The point that stands on the object, 0 to 1 from the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>In its own pixels; these sides are not stretched.</summary>
    public Padding Border { get; init; }

    /// <summary>In its own pixels: what reaches beyond the rectangle that it fills, such as a shadow.</summary>
    public Padding Overhang { get; init; }

    /// <summary>Where it lies around its object, in world units.</summary>
    public Box Bounds => new(-Pivot * Size / PixelsPerUnit, (Vector2.One - Pivot) * Size / PixelsPerUnit);

    internal override Box Content => _rasters?.Content ?? Box.Unit;

    internal override Region? At(float scale) => _pixels ?? _rasters!.At(scale);

    /// <summary>Has it drawn on another thread, since it may soon be shown in that size.</summary>
    internal void Prepare(float scale) => _rasters?.Prepare(scale);

    /// <summary>Its pixels, one for each of its own. Waits until they are drawn.</summary>
    public SKImage ReadPixels() => (_pixels ?? _rasters!.Make(0)).Image;

    /// <summary>A new picture with this one in the middle and the other in the middle above it, wherever that one is more than a breath.</summary>
    public Sprite With(Sprite above)
    {
        const int Breath = 25;
        using var both = new SKBitmap((int)MathF.Max(Size.X, above.Size.X), (int)MathF.Max(Size.Y, above.Size.Y));
        both.Erase(SKColors.Empty);
        Copy(this, 0);
        Copy(above, Breath);
        return new Sprite($"{Name}+{above.Name}", SKImage.FromBitmap(both));

        void Copy(Sprite sprite, int clearest)
        {
            using var from = SKBitmap.FromImage(sprite.ReadPixels());
            var (left, top) = ((both.Width - from.Width) / 2, (both.Height - from.Height) / 2);
            for (var y = 0; y < from.Height; y++)
                for (var x = 0; x < from.Width; x++)
                    if (from.GetPixel(x, y) is var pixel && pixel.Alpha > clearest) both.SetPixel(left + x, top + y, pixel);
        }
    }

    /// <summary>How solid it is at a point from the lower left, when it is stretched to this size.</summary>
    internal float AlphaAt(Vector2 point, Vector2 size)
    {
        _shape ??= SKBitmap.FromImage(ReadPixels());
        var x = Unstretched(point.X, size.X, Size.X, Border.Left, Border.Right) * _shape.Width / Size.X;
        var y = Unstretched(size.Y - point.Y, size.Y, Size.Y, Border.Top, Border.Bottom) * _shape.Height / Size.Y;
        return _shape.GetPixel(Math.Clamp((int)x, 0, _shape.Width - 1), Math.Clamp((int)y, 0, _shape.Height - 1)).Alpha / 255f;
    }

    static float Unstretched(float at, float length, float own, float near, float far)
    {
        if (near + far <= 0) return at / length * own;
        if (at <= near) return at;
        return at >= length - far ? own - (length - at) : near + (at - near) / (length - near - far) * (own - near - far);
    }

    /// <summary>The size that an SVG source asks for. Reads no further than its first element.</summary>
    public static Vector2 SizeOf(string name, string svg)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(svg), new() { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null });
            reader.MoveToContent();
            var box = (reader["viewBox"] ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
            return new(Length(reader["width"], box, 2), Length(reader["height"], box, 3));
        }
        catch (XmlException broken)
        {
            Log.Error($"{name}: {broken.Message}");
            return new(100);
        }
    }

    static float Length(string? text, string[] box, int index) =>
        float.TryParse(text?.Replace("px", ""), CultureInfo.InvariantCulture, out var length)
        || index < box.Length && float.TryParse(box[index], CultureInfo.InvariantCulture, out length)
            ? length
            : 100;
}
