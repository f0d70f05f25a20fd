namespace Engine;

/// <summary>
/// Hears what a finger does on its object and on everything below that has no handler of its own. Only events with a listener are
/// held back from the handlers above.
/// </summary>
public sealed class TouchHandler : Component, ITouchHandler
{
    public event Action<PointerTouch>? Pressed;
    public event Action<PointerTouch>? Released;
    public event Action<PointerTouch>? Clicked;
    /// <summary>The pointer of a mouse has come or gone.</summary>
    public event Action<bool>? Hovered;
    public event Action<PointerTouch>? DragBegan;
    public event Action<PointerTouch>? Dragged;
    public event Action<PointerTouch>? DragEnded;

    Gesture ITouchHandler.Handles =>
        (Pressed != null || Released != null ? Gesture.Press : 0)
        | (Clicked != null ? Gesture.Click : 0)
        | (Hovered != null ? Gesture.Hover : 0)
        | (DragBegan != null || Dragged != null || DragEnded != null ? Gesture.Drag : 0);

    void ITouchHandler.Press(PointerTouch touch) => Pressed?.Invoke(touch);
    void ITouchHandler.Release(PointerTouch touch) => Released?.Invoke(touch);
    void ITouchHandler.Click(PointerTouch touch) => Clicked?.Invoke(touch);
    void ITouchHandler.Hover(bool isOver) => Hovered?.Invoke(isOver);
    void ITouchHandler.BeginDrag(PointerTouch touch) => DragBegan?.Invoke(touch);
    void ITouchHandler.Drag(PointerTouch touch) => Dragged?.Invoke(touch);
    void ITouchHandler.EndDrag(PointerTouch touch) => DragEnded?.Invoke(touch);
}
