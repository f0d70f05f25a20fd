namespace Engine;

/// <summary>A line through points of the world.</summary>
public sealed class LineView : Visual
{
    /// <summary>Seen from its object.</summary>
    public Vector3[] Points { get; set; } = [];

    /// <summary>In world units.</summary>
    public float Width { get; set; } = 0.1f;

    public Color Color { get; set; } = Color.White;

    protected internal override void Draw(QuadList quads) => quads.Line(Points, Width, Color);
}
