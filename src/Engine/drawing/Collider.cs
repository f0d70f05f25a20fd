namespace Engine;

/// <summary>A flat shape in its object's plane that rays and touches meet.</summary>
public sealed class Collider : Component
{
    internal static readonly List<Collider> All = [];

    int _measured = -1;
    float _reach;
    Vector3 _center;

    public Vector2 Offset { get; set => Change(ref field, value); }

    /// <summary>Width and height of a box.</summary>
    public Vector2 Size { get; set => Change(ref field, value); } = Vector2.One;

    /// <summary>Makes it a circle when greater than 0.</summary>
    public float Radius { get; set => Change(ref field, value); }

    /// <summary>Makes it a polygon when not empty.</summary>
    public Vector2[] Points { get; set => Change(ref field, value); } = [];

    void Change<T>(ref T field, T value)
    {
        field = value;
        _measured = -1;
    }

    /// <summary>The farthest point of the shape from the object, in its own units.</summary>
    float Extent =>
        Points.Length > 0 ? Points.Max(p => (p + Offset).Length())
        : Radius > 0 ? Offset.Length() + Radius
        : Offset.Length() + Size.Length() / 2;

    /// <summary>A ball around the shape, which tells most misses quickly.</summary>
    internal (Vector3 Center, float Reach) Ball
    {
        get
        {
            if (_measured == Object.Moves) return (_center, _reach);
            // Moves are counted only from a place that somebody has read.
            _center = Object.WorldMatrix.Translation;
            _measured = Object.Moves;
            var scale = Vector3.Abs(Object.WorldScale);
            _reach = Extent * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
            return (_center, _reach);
        }
    }

    /// <summary>Whether a point of the object's plane lies inside.</summary>
    internal bool Contains(Vector2 local)
    {
        local -= Offset;
        if (Points.Length > 0) return Contains(Points, local);
        if (Radius > 0) return local.LengthSquared() <= Radius * Radius;
        return MathF.Abs(local.X) <= Size.X / 2 && MathF.Abs(local.Y) <= Size.Y / 2;
    }

    static bool Contains(ReadOnlySpan<Vector2> points, Vector2 p)
    {
        var inside = false;
        for (int i = 0, last = points.Length - 1; i < points.Length; last = i++)
        {
            Vector2 a = points[i], b = points[last];
            if (a.Y > p.Y != b.Y > p.Y && p.X < (b.X - a.X) * (p.Y - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
        }
        return inside;
    }

    /// <summary>The corners as seen from the front; those of a circle are many.</summary>
    internal Vector2[] Outline()
    {
        Vector2[] shape =
            Points.Length > 0 ? Points
            : Radius > 0 ? [.. Enumerable.Range(0, 24).Select(i => Radius * new Vector2(MathF.Cos(i * MathF.Tau / 24), MathF.Sin(i * MathF.Tau / 24)))]
            : [-Size / 2, new(-Size.X / 2, Size.Y / 2), Size / 2, new(Size.X / 2, -Size.Y / 2)];
        return [.. shape.Select(p => Object.ToWorld(new Vector3(p + Offset, 0))).Select(p => new Vector2(p.X, p.Y))];
    }

    protected internal override void OnCreate() => All.Add(this);

    protected internal override void OnDestroy() => All.Remove(this);
}
