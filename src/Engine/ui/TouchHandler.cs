namespace Engine;

/// <summary>Hears what fingers do on its object and on everything below that has no handler of its own.</summary>
public sealed class TouchHandler : Component
{
    public event Action<PointerTouch>? Pressed;
    public event Action<PointerTouch>? Released;
    public event Action<PointerTouch>? Clicked;
    public event Action<PointerTouch>? DragBegan;
    public event Action<PointerTouch>? Dragged;
    public event Action<PointerTouch>? DragEnded;

    internal void Tell(PointerTouch touch)
    {
        foreach (var heard in new[] { Pressed, Released, Clicked, DragBegan, Dragged, DragEnded }) heard?.Invoke(touch);
    }
}
