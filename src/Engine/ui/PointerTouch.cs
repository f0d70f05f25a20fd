namespace Engine;

/// <summary>The finger, or the mouse, from press to release.</summary>
public sealed class PointerTouch
{
    internal bool IsPassed, IsLifted;

    /// <summary>Where it went down.</summary>
    public Vector2 Start { get; internal init; }

    public Vector2 Position { get; internal set; }

    /// <summary>The movement in this frame.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>The topmost thing under it when it went down.</summary>
    public SceneObject? Target { get; internal init; }

    public bool IsDragging { get; internal set; }

    /// <summary>Hands this event on to the next handler above.</summary>
    public void Pass() => IsPassed = true;
}
