namespace Engine;

/// <summary>Room at the four sides of a rectangle.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom)
{
    public Padding(float all) : this(all, all, all, all) { }

    public float Across => Left + Right;

    public float Upright => Top + Bottom;
}
