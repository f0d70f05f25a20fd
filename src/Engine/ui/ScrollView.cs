namespace Engine;

/// <summary>A window on content that is larger than itself.</summary>
public sealed class ScrollView : Component
{
    public event Action<Vector2>? Changed;
    public event Action? DragBegan;
    public event Action? DragEnded;

    /// <summary>What moves; its child "Content" unless set.</summary>
    public SceneObject Content { get => field ??= Object.Child("Content") ?? new SceneObject("Content", Object); set; }

    /// <summary>0 to 1: 0 is left, and 1 is the top.</summary>
    public Vector2 Position01 { get; set; }

    /// <summary>The anchored position of the content.</summary>
    public Vector2 ContentPosition { get; set; }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Glides on when it is let go.</summary>
    public bool Inertia { get; set; } = true;

    public void StopMotion() => Velocity = Vector2.Zero;

    internal void Tell()
    {
        Changed?.Invoke(Position01);
        DragBegan?.Invoke();
        DragEnded?.Invoke();
    }
}
