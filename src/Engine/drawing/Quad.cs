namespace Engine;

/// <summary>One corner of a quad: screen pixels multiplied by the depth, place in the texture from its upper left, colour.</summary>
public struct Corner
{
    public float X, Y, W, U, V;
    internal Rgba Rgba;

    public readonly Vector2 Screen => new(X / W, Y / W);

    public readonly Color Color => Rgba.ToColor();

    internal static Corner Between(in Corner a, in Corner b, float t) => new()
    {
        X = a.X + (b.X - a.X) * t,
        Y = a.Y + (b.Y - a.Y) * t,
        W = a.W + (b.W - a.W) * t,
        U = a.U + (b.U - a.U) * t,
        V = a.V + (b.V - a.V) * t,
        Rgba = Rgba.Between(a.Rgba, b.Rgba, t),
    };

    /// <summary>Both at once: what lies between them from one share to another.</summary>
    internal static void Narrow(ref Corner a, ref Corner b, float from, float to)
    {
        var start = Between(a, b, from);
        b = Between(a, b, to);
        a = start;
    }
}

/// <summary>The smallest thing drawn. Corners run from the lower left clockwise.</summary>
public struct Quad
{
    public Corner A, B, C, D;
    public Texture Texture;
    public Visual? Source;

    /// <summary>Screen pixels for each pixel of the texture.</summary>
    public float Scale;

    /// <summary>0 is grey, 255 the texture's own colours.</summary>
    public byte Saturation;

    /// <summary>Takes only the shape from the texture, not its colours.</summary>
    public bool IsFlat;

    internal Stencil? Mask;

    /// <summary>The pixels of a sprite, chosen when the quad was cut to what they hold.</summary>
    internal Region? Region;
}

/// <summary>A colour in four bytes, as the graphics card wants it.</summary>
record struct Rgba
{
    public byte R, G, B, A;

    internal static Rgba From(in Color c, float alpha)
    {
        var v = Vector4.Clamp(new(c.R, c.G, c.B, c.A * alpha), Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return new() { R = (byte)v.X, G = (byte)v.Y, B = (byte)v.Z, A = (byte)v.W };
    }

    internal static Rgba Between(Rgba a, Rgba b, float t) =>
        a.Equals(b) ? a : new() { R = Mix(a.R, b.R, t), G = Mix(a.G, b.G, t), B = Mix(a.B, b.B, t), A = Mix(a.A, b.A, t) };

    static byte Mix(byte a, byte b, float t) => (byte)(a + (b - a) * t + 0.5f);

    internal readonly Color ToColor() => new(R / 255f, G / 255f, B / 255f, A / 255f);
}
