namespace Engine;

/// <summary>One corner of a quad: screen pixels multiplied by the depth, place in the texture from its upper left, colour.</summary>
public struct Corner
{
    public float X, Y, W, U, V;
    public uint Color;

    public readonly Vector2 Screen => new(X / W, Y / W);
}

/// <summary>The smallest thing drawn. Corners run from the lower left clockwise.</summary>
public struct Quad
{
    public Corner A, B, C, D;
    public Texture Texture;
    public Visual? Source;
    /// <summary>Monitor pixels for each pixel of the texture.</summary>
    public float Scale;
    public byte Saturation;
    /// <summary>Takes only the shape from the texture, not its colours.</summary>
    public bool IsFlat;
}

/// <summary>All that one frame shows, from back to front.</summary>
public sealed class QuadList
{
    Quad[] _quads = new Quad[1024];

    public Scope Scope = new();

    public int Count { get; private set; }

    public ReadOnlySpan<Quad> Quads => _quads.AsSpan(0, Count);

    /// <summary>Whether any of this rectangle, in the coordinates of the object being drawn, would show.</summary>
    public bool Sees(Box place) => true;

    /// <summary>Shows the whole texture in a rectangle of the object being drawn.</summary>
    public void Add(Texture texture, Box place, in Corners colors) => Add(texture, place, Box.Unit, colors);

    /// <param name="part">The part of the texture to show, 0 to 1 from its lower left.</param>
    /// <param name="flat">Takes only the shape from the texture, not its colours.</param>
    public void Add(Texture texture, Box place, Box part, in Corners colors, bool flat = false) { }

    /// <summary>Any four corners, from the lower left clockwise.</summary>
    public void Add(Texture texture, ReadOnlySpan<Vector2> places, ReadOnlySpan<Vector2> parts, in Corners colors, bool flat = false) { }

    /// <summary>Stretches the middle of the sprite and keeps its borders, <paramref name="scale"/> units for each of its pixels.</summary>
    public void AddSliced(Sprite sprite, Box place, in Corners colors, float scale = 1) { }

    /// <summary>A rectangle in plain colours.</summary>
    public void Fill(Box place, in Corners colors) => Add(Region.White, place, colors);

    internal void Clear() => Count = 0;
}
