namespace Engine;

/// <summary>What a camera draws beside the window, for an image control to show.</summary>
public sealed class Picture(int width, int height) : Texture
{
    int _asked;
    float _scale = 1;

    public int Width => width;

    public int Height => height;

    public override Vector2 Size => new(width, height);

    internal QuadList Quads { get; } = new();

    /// <summary>Made anew whenever it looks different.</summary>
    internal Region? Pixels { get; set; }

    /// <summary>Changes with what it shows.</summary>
    internal ulong Look { get; set; }

    internal override Region? At(float scale)
    {
        // Several may show it, and the largest counts.
        if (_asked != Time.Frame) (_asked, _scale) = (Time.Frame, 0);
        _scale = Math.Max(_scale, scale);
        return Pixels;
    }

    /// <summary>
    /// The pixels that it needs: all, a half or less on each side. With many more than are shown, edges would be jagged; and
    /// a panel that grows must not ask for another size in each frame.
    /// </summary>
    internal (int Width, int Height) DrawnSize
    {
        get
        {
            var halvings = (int)Math.Clamp(-MathF.Ceiling(MathF.Log2(Math.Max(_scale, 1e-3f)) - 0.05f), 0, 3);
            return (width >> halvings, height >> halvings);
        }
    }
}
