namespace Engine;

/// <summary>Looks along +z of its object and shows the layers that it sees.</summary>
public sealed class Camera : Component
{
    public const float Near = 0.3f, Far = 2000;

    static readonly List<Camera> All = [];

    /// <summary>The first effective camera that draws to the window.</summary>
    public static Camera? Main => All.Find(c => c.IsEffective && c.Target == null);

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public Color Background { get; set; } = Color.Clear;

    /// <summary>Bits of the layers it sees.</summary>
    public int Layers { get; set; } = Engine.Layers.All;

    /// <summary>Cameras with a greater order draw over the others.</summary>
    public int Order { get; set; }

    /// <summary>Where it draws instead of the window.</summary>
    public Picture? Target { get; set; }

    /// <summary>Screen pixels from the lower left.</summary>
    public Vector2 WorldToScreen(Vector3 world) => default;

    /// <summary>0 to 1 across the view; z is the depth, negative behind the camera.</summary>
    public Vector3 WorldToView(Vector3 world) => default;

    public Ray ScreenToRay(Vector2 screen) => default;

    /// <summary>The point under a pixel at this depth.</summary>
    public Vector3 ScreenToDepth(Vector2 screen, float depth) => default;

    /// <summary>The point under a pixel on a plane.</summary>
    public Vector3 ScreenToPlane(Vector2 screen, Vector3 planePoint, Vector3 normal) => default;

    protected internal override void OnCreate() => All.Add(this);

    protected internal override void OnDestroy() => All.Remove(this);
}
