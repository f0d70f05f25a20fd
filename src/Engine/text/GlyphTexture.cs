using SkiaSharp;

namespace Engine;

/// <summary>The shape of one character, drawn anew for each size in which it is shown.</summary>
sealed class GlyphTexture : Texture
{
    /// <summary>Its own pixels for the height of the text.</summary>
    internal const float Em = 64;

    /// <summary>On the monitor.</summary>
    const float Large = 48;

    static readonly Dictionary<(SKTypeface, ushort, int), GlyphTexture?> Known = [];

    /// <summary>The tables of fonts whose characters have colours of their own.</summary>
    static readonly uint[] ColourTables =
        [.. new[] { "CBDT", "COLR", "sbix", "SVG " }.Select(name => (uint)(name[0] << 24 | name[1] << 16 | name[2] << 8 | name[3]))];

    /// <summary>By the height of the text on the monitor.</summary>
    readonly Dictionary<float, Region> _regions = [];
    readonly Action<SKCanvas, SKPaint> _draw;
    readonly SKRect _bounds;
    readonly float _outline;

    GlyphTexture(Action<SKCanvas, SKPaint> draw, SKRect bounds, float outline, bool isPicture = false)
    {
        (_draw, _bounds, _outline, IsPicture) = (draw, bounds, outline, isPicture);
        _bounds.Inflate(outline + 2, outline + 2);
    }

    /// <summary>It has colours of its own, and no outline.</summary>
    internal bool IsPicture { get; }

    internal static bool IsColoured(SKTypeface face) => face.GetTableTags().Intersect(ColourTables).Any();

    public override Vector2 Size => new(_bounds.Width, _bounds.Height);

    /// <summary>Its place around the pen, in parts of the text size, y up.</summary>
    internal Box Place => new(_bounds.Left / Em, -_bounds.Bottom / Em, _bounds.Right / Em, -_bounds.Top / Em);

    /// <summary>None for a character without a shape, such as a space.</summary>
    /// <param name="outline">Width of the line around it, in parts of the text size.</param>
    internal static GlyphTexture? Get(SKTypeface face, ushort id, float outline)
    {
        var key = (face, id, (int)MathF.Round(outline * 256));
        if (Known.TryGetValue(key, out var glyph)) return glyph;
        using var font = new SKFont(face, Em) { Hinting = SKFontHinting.None, LinearMetrics = true };
        return Known[key] = IsColoured(face) ? Picture(face, id) : font.GetGlyphPath(id) is { IsEmpty: false } shape
            ? new GlyphTexture((canvas, paint) => canvas.DrawPath(shape, paint), shape.Bounds, outline * Em) : null;
    }

    static GlyphTexture? Picture(SKTypeface face, ushort id)
    {
        var font = new SKFont(face, Em);
        font.GetGlyphWidths([id], out var bounds);
        if (bounds[0].IsEmpty) return null;
        using var blobs = new SKTextBlobBuilder();
        blobs.AddRun([id], font);
        var blob = blobs.Build()!;
        return new GlyphTexture((canvas, paint) => canvas.DrawText(blob, 0, 0, paint), bounds[0], 0, isPicture: true);
    }

    internal override Region? At(float scale)
    {
        // Small text needs its exact size to stay sharp; in large text a step is not seen.
        var height = scale * Em;
        var step = height < Large ? 0.25f : 4;
        var painted = MathF.Max(step, MathF.Ceiling(height / step) * step);
        if (!_regions.TryGetValue(painted, out var region) || region.IsLost) region = _regions[painted] = Paint(painted / Em);
        region.Seen = Time.Frame;
        return region;
    }

    Region Paint(float scale)
    {
        using var bitmap = new SKBitmap(Math.Max(1, (int)MathF.Ceiling(_bounds.Width * scale)), Math.Max(1, (int)MathF.Ceiling(_bounds.Height * scale)));
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(bitmap.Width / _bounds.Width, bitmap.Height / _bounds.Height);
        canvas.Translate(-_bounds.Left, -_bounds.Top);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        if (_outline > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = _outline * 2;
            paint.StrokeJoin = SKStrokeJoin.Round;
        }
        _draw(canvas, paint);
        return new Region(bitmap) { CanBeMadeAgain = true };
    }
}
