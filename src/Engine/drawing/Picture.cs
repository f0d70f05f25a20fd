namespace Engine;

/// <summary>What a camera draws beside the window, for an image control to show.</summary>
public sealed class Picture(int width, int height) : Texture
{
    public int Width => width;

    public int Height => height;

    public override Vector2 Size => new(width, height);

    internal QuadList Quads { get; } = new();

    /// <summary>Made anew whenever it looks different.</summary>
    internal Region? Pixels { get; set; }

    /// <summary>Changes with what it shows.</summary>
    internal ulong Look { get; set; }

    internal override Region? At(float scale) => Pixels;
}
