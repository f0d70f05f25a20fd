namespace Engine;

/// <summary>Finds the objects with colliders under a point.</summary>
public static class Picking
{
    public readonly record struct Hit(SceneObject Object, Collider Collider, Vector3 Point, float Distance);

    /// <summary>The nearest object under a pixel.</summary>
    public static SceneObject? At(Vector2 screen, Camera? camera = null, int layers = Layers.All) =>
        All(screen, camera, layers).FirstOrDefault().Object;

    /// <summary>All under a pixel, near to far.</summary>
    public static List<Hit> All(Vector2 screen, Camera? camera = null, int layers = Layers.All) =>
        (camera ?? Camera.Main) is { } eye ? All(eye.ScreenToRay(screen), layers & eye.Layers) : [];

    /// <summary>All along a ray, near to far, ties in the order of their creation.</summary>
    public static List<Hit> All(Ray ray, int layers = Layers.All, float length = float.PositiveInfinity)
    {
        var hits = new List<Hit>();
        foreach (var collider in Collider.All)
        {
            if (!collider.WasEffective || (layers & 1 << collider.Object.Layer) == 0) continue;
            var (center, reach) = collider.Ball;
            var to = center - ray.Origin;
            var along = Vector3.Dot(to, ray.Direction);
            if (to.LengthSquared() - along * along > reach * reach * 1.01f || along < -reach) continue;
            if (Meet(ray, collider) is { } hit && hit.Distance <= length) hits.Add(hit);
        }
        return [.. hits.OrderBy(h => h.Distance)];
    }

    static Hit? Meet(Ray ray, Collider collider)
    {
        var world = collider.Object.WorldMatrix;
        if (!Matrix4x4.Invert(world, out var inverse)) return null;
        var from = Vector3.Transform(ray.Origin, inverse);
        var direction = Vector3.TransformNormal(ray.Direction, inverse);
        if (direction.Z == 0) return null;
        var distance = -from.Z / direction.Z;
        if (distance < 0) return null;
        var point = from + direction * distance;
        return collider.Contains(new(point.X, point.Y)) ? new Hit(collider.Object, collider, ray.At(distance), distance) : null;
    }

    /// <summary>All that a circle touches as seen from the front, whatever their depth: by layer, then in the order of their creation.</summary>
    public static List<Collider> Around(Vector2 center, float radius, int layers = Layers.All)
    {
        var found = new List<Collider>();
        foreach (var collider in Collider.All)
        {
            if (!collider.WasEffective || (layers & 1 << collider.Object.Layer) == 0) continue;
            var (middle, reach) = collider.Ball;
            if (Vector2.DistanceSquared(new(middle.X, middle.Y), center) > (reach + radius) * (reach + radius)) continue;
            if (Touches(collider.Outline(), center, radius)) found.Add(collider);
        }
        return [.. found.OrderBy(c => c.Object.Layer)];
    }

    static bool Touches(Vector2[] shape, Vector2 center, float radius)
    {
        var inside = false;
        for (int i = 0, last = shape.Length - 1; i < shape.Length; last = i++)
        {
            Vector2 a = shape[i], b = shape[last], side = b - a;
            var share = side == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(center - a, side) / side.LengthSquared(), 0, 1);
            if (Vector2.DistanceSquared(a + side * share, center) <= radius * radius) return true;
            if (a.Y > center.Y != b.Y > center.Y && center.X < side.X * (center.Y - a.Y) / side.Y + a.X) inside = !inside;
        }
        return inside;
    }
}
