namespace Engine;

/// <summary>What a camera draws beside the window, for an image control to show.</summary>
public sealed class Picture(int width, int height) : Texture
{
    public int Width => width;

    public int Height => height;

    public override Vector2 Size => new(width, height);

    internal override Region? At(float scale) => null;
}
