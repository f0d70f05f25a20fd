namespace Engine;

/// <summary>Cuts quads to what can and may be seen of them.</summary>
static class Cutter
{
    /// <summary>
    /// Shrinks the quad to the content of its texture. False when nothing is left; one that lies askew in the texture is left to
    /// be cut.
    /// </summary>
    internal static bool Trim(Box content, ref Corner a, ref Corner b, ref Corner c, ref Corner d, out bool sticksOut)
    {
        sticksOut = false;
        if (a.U != b.U || c.U != d.U || a.V != d.V || b.V != c.V)
        {
            sticksOut = true;
            return true;
        }
        if (!Shares(a.U, d.U, content.Min.X, content.Max.X, out var left, out var right)
            || !Shares(a.V, b.V, 1 - content.Max.Y, 1 - content.Min.Y, out var low, out var high)) return false;
        if (left > 0 || right < 1)
        {
            Corner.Narrow(ref a, ref d, left, right);
            Corner.Narrow(ref b, ref c, left, right);
        }
        if (low > 0 || high < 1)
        {
            Corner.Narrow(ref a, ref b, low, high);
            Corner.Narrow(ref d, ref c, low, high);
        }
        return true;

        static bool Shares(float from, float to, float min, float max, out float start, out float end)
        {
            var length = to - from;
            (start, end) = length == 0 ? (0, from >= min && from <= max ? 1 : 0)
                : length > 0 ? (MathF.Max(0, (min - from) / length), MathF.Min(1, (max - from) / length))
                : (MathF.Max(0, (max - from) / length), MathF.Min(1, (min - from) / length));
            return start < end;
        }
    }

    /// <summary>Cuts off what lies on the wrong side of a plane through the eye, of the near plane or of a line on the texture.</summary>
    internal static int Cut(ref Span<Corner> polygon, ref Span<Corner> result, int count, Vector3 plane, Vector2 line, float offset)
    {
        var made = 0;
        Corner? last = null;
        for (var i = 0; i < count; i++)
        {
            ref var from = ref polygon[i == 0 ? count - 1 : i - 1];
            ref var to = ref polygon[i];
            var (before, now) = (Side(from), Side(to));
            if (before < 0 != now < 0)
            {
                var crossing = Corner.Between(from, to, before / (before - now));
                // Closes the polygon at its end, so that the lower left corner stays the first.
                if (i == 0 && now >= 0) last = crossing;
                else result[made++] = crossing;
            }
            if (now >= 0) result[made++] = to;
        }
        if (last is { } end) result[made++] = end;
        var spare = polygon;
        polygon = result;
        result = spare;
        return made;

        float Side(in Corner p) => p.X * plane.X + p.Y * plane.Y + p.W * plane.Z + p.U * line.X + p.V * line.Y + offset;
    }
}
