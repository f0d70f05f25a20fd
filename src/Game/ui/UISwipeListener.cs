namespace Game;

/// <summary>Says in which direction the player has swiped over its object.</summary>
public class UISwipeListener : Component
{
    public enum Direction { None = 0, Left = 1, Right = 2, Up = 3, Down = 4 }

    /// <summary>The least way, as a share of the screen's shorter side.</summary>
    const float SwipeThreshold = 0.05f;

    Vector2? _startTouchPosition;

    /// <summary>Where a swipe has to begin; its own rectangle unless set.</summary>
    public SceneObject? SwipeArea { get; set; }

    public event Action<Direction>? OnSwipe;

    /// <summary>The player has put a finger down.</summary>
    public event Action? OnInteraction;

    protected override void OnCreate()
    {
        var touches = Object.GetOrAdd<TouchHandler>();
        touches.Pressed += touch => Press(touch.Position);
        touches.Released += touch => Release(touch.Position);
        // A list around it would take the finger over as soon as it moves.
        touches.Dragged += _ => { };
    }

    void Press(Vector2 at)
    {
        _startTouchPosition = null;
        if ((SwipeArea ?? Object).Rect?.Contains(at) != true) return;
        _startTouchPosition = at;
        OnInteraction?.Invoke();
    }

    void Release(Vector2 at)
    {
        if (_startTouchPosition is not { } start) return;
        _startTouchPosition = null;
        OnSwipe?.Invoke(DirectionOf(at - start));
    }

    static Direction DirectionOf(Vector2 way)
    {
        if (way.Length() < SwipeThreshold * Math.Min(Screen.Width, Screen.Height)) return Direction.None;
        if (Math.Abs(way.X) > Math.Abs(way.Y)) return way.X > 0 ? Direction.Right : Direction.Left;
        return way.Y > 0 ? Direction.Up : Direction.Down;
    }
}
