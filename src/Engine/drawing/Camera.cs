namespace Engine;

/// <summary>Looks along +z of its object and shows the layers that it sees.</summary>
public sealed class Camera : Component
{
    public const float Near = 0.3f, Far = 2000;

    /// <summary>From the lowest order to the highest.</summary>
    static readonly List<Camera> All = [];

    /// <summary>The effective camera that draws to the window, the lowest if there are several.</summary>
    public static Camera? Main => All.Find(static c => c is { IsEffective: true, Target: null });

    internal static IEnumerable<Camera> Sorted => All.Where(static c => c.IsEffective);

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public Color Background { get; set; } = Color.Clear;

    /// <summary>Bits of the layers it sees.</summary>
    public int Layers { get; set; } = Engine.Layers.All;

    /// <summary>Cameras with a greater order draw over the others.</summary>
    public int Order
    {
        get;
        set
        {
            field = value;
            if (All.Remove(this)) OnCreate();
        }
    }

    /// <summary>Where it draws instead of the window.</summary>
    public Picture? Target { get; set; }

    Vector2 Size => Target?.Size ?? Screen.Size;

    /// <summary>Screen pixels from the lower left.</summary>
    public Vector2 WorldToScreen(Vector3 world)
    {
        var p = ToClip(world);
        return new(p.X / p.W, p.Y / p.W);
    }

    /// <summary>0 to 1 across the view; z is the depth, negative behind the camera.</summary>
    public Vector3 WorldToView(Vector3 world)
    {
        var p = ToClip(world);
        return new(p.X / p.W / Size.X, p.Y / p.W / Size.Y, p.W);
    }

    public Ray ScreenToRay(Vector2 screen) => new(Object.Position, Vector3.Normalize(Toward(screen)));

    /// <summary>The point under a pixel at this depth.</summary>
    public Vector3 ScreenToDepth(Vector2 screen, float depth) => Object.Position + Toward(screen) * depth;

    /// <summary>The point under a pixel on a plane; of a plane that runs along the view, the point itself.</summary>
    public Vector3 ScreenToPlane(Vector2 screen, Vector3 planePoint, Vector3 normal)
    {
        var (eye, direction) = (Object.Position, Toward(screen));
        var slope = Vector3.Dot(direction, normal);
        return MathF.Abs(slope) < 1e-6f ? planePoint : eye + direction * (Vector3.Dot(planePoint - eye, normal) / slope);
    }

    protected internal override void OnCreate()
    {
        var above = All.FindIndex(c => c.Order > Order);
        All.Insert(above < 0 ? All.Count : above, this);
    }

    protected internal override void OnDestroy() => All.Remove(this);

    /// <summary>Leads from the world, seen from the camera's place, to pixels times depth.</summary>
    internal Matrix4x4 ToPixels(Vector2 size)
    {
        var zoom = ZoomFor(size);
        return Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Object.Rotation)) * new Matrix4x4(
            zoom, 0, 0, 0,
            0, zoom, 0, 0,
            size.X / 2, size.Y / 2, 1, 1,
            0, 0, 0, 0);
    }

    /// <summary>Pixels for a world unit at depth 1.</summary>
    internal float ZoomFor(Vector2 size) => size.Y / 2 / MathF.Tan(FieldOfView * MathF.PI / 360);

    Vector4 ToClip(Vector3 world) => Vector4.Transform(world - Object.Position, ToPixels(Size));

    /// <summary>From the eye to the point at depth 1 under the pixel.</summary>
    Vector3 Toward(Vector2 screen)
    {
        var place = (screen - Size / 2) / ZoomFor(Size);
        return Vector3.Transform(new Vector3(place, 1), Object.Rotation);
    }

    internal static void Reset() => All.Clear();
}
