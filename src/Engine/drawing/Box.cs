namespace Engine;

/// <summary>An upright rectangle between its lower left and its upper right corner.</summary>
public readonly record struct Box(Vector2 Min, Vector2 Max)
{
    public static readonly Box Unit = new(Vector2.Zero, Vector2.One);
    public static readonly Box Everywhere = new(new(float.NegativeInfinity), new(float.PositiveInfinity));

    public Box(float left, float bottom, float right, float top) : this(new(left, bottom), new(right, top)) { }

    public Vector2 Size => Max - Min;

    public Vector2 Center => (Min + Max) / 2;

    public bool IsEmpty => !(Max.X > Min.X && Max.Y > Min.Y);

    public bool Contains(Vector2 p) => p.X >= Min.X && p.Y >= Min.Y && p.X <= Max.X && p.Y <= Max.Y;

    public bool Touches(Box other) =>
        Min.X < other.Max.X && Min.Y < other.Max.Y && other.Min.X < Max.X && other.Min.Y < Max.Y;

    public Box And(Box other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));
}

/// <summary>One colour for each corner; a single colour serves for all.</summary>
public readonly record struct Corners(Color LowerLeft, Color UpperLeft, Color UpperRight, Color LowerRight)
{
    internal bool IsEven { get; private init; }

    public static implicit operator Corners(Color color) => new(color, color, color, color) { IsEven = true };
}

public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;
}
