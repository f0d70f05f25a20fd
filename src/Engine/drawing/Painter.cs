using SkiaSharp;

namespace Engine;

/// <summary>Draws a list of quads without a graphics card.</summary>
static class Painter
{
    static readonly SKColorFilter Grey = SKColorFilter.CreateColorMatrix(
    [
        0.299f, 0.587f, 0.114f, 0, 0,
        0.299f, 0.587f, 0.114f, 0, 0,
        0.299f, 0.587f, 0.114f, 0, 0,
        0, 0, 0, 1, 0,
    ]);

    /// <param name="scale">Pixels of the picture for each pixel of the screen.</param>
    internal static SKImage Paint(QuadList quads, float scale)
    {
        var info = new SKImageInfo((int)MathF.Round(quads.Size.X * scale), (int)MathF.Round(quads.Size.Y * scale), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var picture = new SKBitmap(info);
        var regions = Prepare(quads.Quads, scale);
        // Each thread paints a strip of the picture.
        var strip = Math.Max(64, info.Height / Environment.ProcessorCount + 1);
        Parallel.For(0, (info.Height + strip - 1) / strip, i =>
        {
            var part = new SKImageInfo(info.Width, Math.Min(strip, info.Height - i * strip), info.ColorType, info.AlphaType);
            using var surface = SKSurface.Create(part, picture.GetPixels() + i * strip * info.RowBytes, info.RowBytes);
            surface.Canvas.Clear(Of(Rgba.From(quads.Background, 1)));
            Paint(surface.Canvas, quads.Quads, regions, scale, new(0, info.Height - i * strip - part.Height, info.Width, info.Height - i * strip));
        });
        picture.SetImmutable();
        return SKImage.FromBitmap(picture);
    }

    /// <summary>Sees to it that all pixels are there before the strips need them.</summary>
    internal static Region?[] Prepare(ReadOnlySpan<Quad> quads, float scale)
    {
        var sprites = new HashSet<(Texture, float)>();
        foreach (ref readonly var quad in quads)
            if (quad.Texture is Sprite) sprites.Add((quad.Texture, quad.Scale));
        Parallel.ForEach(sprites, s => s.Item1.At(s.Item2 * scale));

        var regions = new Region?[quads.Length];
        for (var i = 0; i < quads.Length; i++)
        {
            if (quads[i].Texture is Picture picture) picture.Pixels = new Region(Paint(picture.Quads, 1));
            regions[i] = quads[i].Region ?? quads[i].Texture.At(quads[i].Scale * scale);
        }
        return regions;
    }

    /// <param name="view">The strip, in pixels of the picture from its lower left.</param>
    static void Paint(SKCanvas canvas, ReadOnlySpan<Quad> quads, Region?[] regions, float scale, Box view)
    {
        // The screen's y runs upwards.
        var toPicture = SKMatrix.CreateScale(scale, -scale).PostConcat(SKMatrix.CreateTranslation(0, view.Max.Y));
        Stencil? mask = null;
        for (var i = 0; i < quads.Length; i++)
        {
            ref readonly var quad = ref quads[i];
            if (quad.Mask != mask)
            {
                if (mask != null) Close(canvas, mask, toPicture, scale);
                if (quad.Mask != null) canvas.SaveLayer();
                mask = quad.Mask;
            }
            if (regions[i] is { } region && Meets(quad, scale, view)) Paint(canvas, quad, region, toPicture);
        }
        if (mask != null) Close(canvas, mask, toPicture, scale);
    }

    static bool Meets(in Quad quad, float scale, Box view)
    {
        float a = quad.A.Y / quad.A.W, b = quad.B.Y / quad.B.W, c = quad.C.Y / quad.C.W, d = quad.D.Y / quad.D.W;
        return MathF.Min(MathF.Min(a, b), MathF.Min(c, d)) * scale < view.Max.Y && MathF.Max(MathF.Max(a, b), MathF.Max(c, d)) * scale > view.Min.Y;
    }

    static void Paint(SKCanvas canvas, in Quad quad, Region region, in SKMatrix toPicture)
    {
        using var shader = Shader(region.Image, quad);
        using var paint = new SKPaint { Shader = shader };

        Corner a = quad.A, b = quad.B, c = quad.C, d = quad.D;
        SKPoint[] corners;
        if (a.W == b.W && b.W == c.W && c.W == d.W)
        {
            // Neighbours share their corners to the last bit, or a gap would show between the parts of a panel.
            corners = [new(a.X / a.W, a.Y / a.W), new(b.X / a.W, b.Y / a.W), new(c.X / a.W, c.Y / a.W), new(d.X / a.W, d.Y / a.W)];
            canvas.SetMatrix(toPicture);
        }
        else
        {
            // Any flat quad is a parallelogram seen in perspective, or a part of one: two of its sides span the plane.
            var (s, t) = Solve(d, b, a, c);
            corners = [new(0, 0), new(0, 1), new(s, t), new(1, 0)];
            canvas.SetMatrix(toPicture.PreConcat(new SKMatrix(d.X - a.X, b.X - a.X, a.X, d.Y - a.Y, b.Y - a.Y, a.Y, d.W - a.W, b.W - a.W, a.W)));
        }
        float width = region.Image.Width, height = region.Image.Height;
        using var vertices = SKVertices.CreateCopy(SKVertexMode.TriangleFan, corners,
            [new(a.U * width, a.V * height), new(b.U * width, b.V * height), new(c.U * width, c.V * height), new(d.U * width, d.V * height)],
            [Of(a.Rgba), Of(b.Rgba), Of(c.Rgba), Of(d.Rgba)]);
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
        canvas.ResetMatrix();
    }

    static SKColor Of(Rgba c) => new(c.R, c.G, c.B, c.A);

    /// <summary>Where the corner c lies, measured along the two sides that meet in a.</summary>
    static (float S, float T) Solve(in Corner d, in Corner b, in Corner a, in Corner c)
    {
        Vector3 x = new(d.X - a.X, d.Y - a.Y, d.W - a.W), y = new(b.X - a.X, b.Y - a.Y, b.W - a.W), p = new(c.X - a.X, c.Y - a.Y, c.W - a.W);
        float xx = Vector3.Dot(x, x), xy = Vector3.Dot(x, y), yy = Vector3.Dot(y, y), px = Vector3.Dot(p, x), py = Vector3.Dot(p, y);
        var whole = xx * yy - xy * xy;
        return whole == 0 ? (1, 1) : ((px * yy - py * xy) / whole, (py * xx - px * xy) / whole);
    }

    static SKShader Shader(SKImage image, in Quad quad)
    {
        var shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        if (quad.IsFlat) return shader.WithColorFilter(SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn));
        return quad.Saturation == 255
            ? shader
            : shader.WithColorFilter(SKColorFilter.CreateLerp(quad.Saturation / 255f, Grey,
                SKColorFilter.CreateColorMatrix([1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0])));
    }

    /// <summary>Keeps of the layer what lies within the shape.</summary>
    static void Close(SKCanvas canvas, Stencil mask, in SKMatrix toPicture, float scale)
    {
        if (mask.Texture.At(mask.Scale * scale) is { } region && Matrix4x4.Invert(mask.FromScreen, out var m))
        {
            // The matrix maps (u, v, 1) by rows; Skia wants columns.
            var place = new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, m.M13, m.M23, m.M33);
            using var shape = new SKPaint { BlendMode = SKBlendMode.DstIn };
            shape.Shader = region.Image.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal, new SKSamplingOptions(SKFilterMode.Linear),
                toPicture.PreConcat(place).PreConcat(SKMatrix.CreateScale(1f / region.Image.Width, 1f / region.Image.Height)));
            canvas.DrawPaint(shape);
        }
        canvas.Restore();
    }
}
