namespace Engine;

/// <summary>The rectangle of something that lies on a canvas.</summary>
public sealed class Rect : Component
{
    public Vector3 LocalPosition { get; set; }
}
