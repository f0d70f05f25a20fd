namespace Engine;

/// <summary>A line through points of the world.</summary>
public sealed class LineView : Visual
{
    /// <summary>Seen from its object.</summary>
    public Vector3[] Points { get; set; } = [];

    /// <summary>In world units.</summary>
    public float Width { get; set; } = 0.1f;

    /// <summary>Length of a dash; 0 for a line without gaps.</summary>
    public float Dash { get; set; }

    public float Gap { get; set; }

    /// <summary>How far the dashes run toward the end of the line in a second.</summary>
    public float Run { get; set; }

    public Color Color { get; set; } = Color.White;

    protected internal override void Draw(QuadList quads)
    {
        if (Dash <= 0)
        {
            quads.Line(Points, Width, Color);
            return;
        }
        var phase = -Time.Now * Run;
        for (var i = 1; i < Points.Length; i++)
        {
            DrawDashes(quads, Points[i - 1], Points[i], phase);
            phase += Vector3.Distance(Points[i - 1], Points[i]);
        }
    }

    /// <param name="phase">How far the dashes have come before this piece. One that is under way goes on round the corner.</param>
    void DrawDashes(QuadList quads, Vector3 from, Vector3 to, double phase)
    {
        var length = Vector3.Distance(from, to);
        if (length <= 0) return;
        var (way, period) = ((to - from) / length, Dash + Gap);
        Span<Vector3> dash = stackalloc Vector3[2];
        for (var at = (float)-(phase - Math.Floor(phase / period) * period); at < length; at += period)
        {
            if (at + Dash <= 0) continue;
            (dash[0], dash[1]) = (from + way * MathF.Max(0, at), from + way * MathF.Min(at + Dash, length));
            quads.Line(dash, Width, Color);
        }
    }
}
