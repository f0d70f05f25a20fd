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

    public Color Color { get; set; } = Color.White;

    protected internal override void Draw(QuadList quads)
    {
        if (Dash <= 0) quads.Line(Points, Width, Color);
        else
            for (var i = 1; i < Points.Length; i++) DrawDashes(quads, Points[i - 1], Points[i]);
    }

    void DrawDashes(QuadList quads, Vector3 from, Vector3 to)
    {
        var length = Vector3.Distance(from, to);
        if (length <= 0) return;
        var way = (to - from) / length;
        Span<Vector3> dash = stackalloc Vector3[2];
        for (var at = 0f; at < length; at += Dash + Gap)
        {
            (dash[0], dash[1]) = (from + way * at, from + way * MathF.Min(at + Dash, length));
            quads.Line(dash, Width, Color);
        }
    }
}
