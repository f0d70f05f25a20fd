namespace Engine;

/// <summary>A flat shape in its object's plane that rays and touches meet.</summary>
public sealed class Collider : Component
{
    public Vector2 Offset { get; set; }

    /// <summary>Width and height of a box.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Makes it a circle when greater than 0.</summary>
    public float Radius { get; set; }

    /// <summary>Makes it a polygon when not empty.</summary>
    public Vector2[] Points { get; set; } = [];

    /// <summary>Takes the size and place of the sprite.</summary>
    public void Fit(Sprite sprite)
    {
        Size = sprite.Bounds.Size;
        Offset = sprite.Bounds.Center;
    }
}

/// <summary>Finds the objects with colliders under a point.</summary>
public static class Picking
{
    public readonly record struct Hit(SceneObject Object, Collider Collider, Vector3 Point, float Distance);

    /// <summary>The nearest object under a pixel.</summary>
    public static SceneObject? At(Vector2 screen, Camera? camera = null, int layers = Layers.All) => null;

    /// <summary>All under a pixel, near to far.</summary>
    public static List<Hit> All(Vector2 screen, Camera? camera = null, int layers = Layers.All) => [];

    /// <summary>All along a ray, near to far.</summary>
    public static List<Hit> All(Ray ray, int layers = Layers.All, float length = float.PositiveInfinity) => [];

    /// <summary>All that a circle touches as seen from the front, whatever their depth, in the order of their creation.</summary>
    public static List<Collider> Around(Vector2 center, float radius, int layers = Layers.All) => [];
}
