namespace Engine;

/// <summary>One finger, or the mouse, as a handler hears of it.</summary>
public sealed class PointerTouch
{
    public Vector2 Position { get; internal set; }

    /// <summary>The movement since the last report.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 Start { get; internal set; }

    /// <summary>What the finger touched first.</summary>
    public SceneObject? Target { get; internal set; }

    internal bool Passed;

    /// <summary>Hands this event on to the next handler above.</summary>
    public void Pass() => Passed = true;
}
