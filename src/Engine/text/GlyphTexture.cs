using SkiaSharp;

namespace Engine;

/// <summary>The shape of one character, drawn anew for each size in which it is shown.</summary>
sealed class GlyphTexture : Texture
{
    /// <summary>Its own pixels for the height of the text.</summary>
    internal const float Em = 64;

    static readonly Dictionary<(SKTypeface, ushort, int), GlyphTexture?> Known = [];

    readonly Dictionary<int, Region> _regions = [];
    readonly SKPath _shape;
    readonly SKRect _bounds;
    readonly float _outline;

    GlyphTexture(SKPath shape, float outline)
    {
        _shape = shape;
        _outline = outline;
        _bounds = shape.Bounds;
        _bounds.Inflate(outline + 2, outline + 2);
    }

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
        var shape = font.GetGlyphPath(id);
        return Known[key] = shape == null || shape.IsEmpty ? null : new GlyphTexture(shape, outline * Em);
    }

    internal override Region? At(float scale)
    {
        // Small text needs its exact size to stay sharp; in large text a step is not seen.
        var step = Math.Max(1, (int)MathF.Ceiling(scale * Em * (scale * Em < 48 ? 4 : 1)));
        if (_regions.TryGetValue(step, out var region)) return region;
        return _regions[step] = Paint(step / (scale * Em < 48 ? 4 : 1) / Em);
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
        canvas.DrawPath(_shape, paint);
        return new Region(bitmap);
    }
}
