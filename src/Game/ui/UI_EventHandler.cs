namespace Game;

/// <summary>Passes touches of its object on to whoever asked for them. Nobody else has to do without those that nobody asked for.</summary>
public class UI_EventHandler : Component
{
    public Action? OnClickAction;
    public Action<PointerTouch>? OnClickHandler;

    TouchHandler Touches => Object.GetOrAdd<TouchHandler>();

    public event Action<PointerTouch> OnDragHandler
    {
        add => Touches.Dragged += value;
        remove => Touches.Dragged -= value;
    }

    public event Action<PointerTouch> OnDownHandler
    {
        add => Touches.Pressed += value;
        remove => Touches.Pressed -= value;
    }

    public event Action<PointerTouch> OnUpHandler
    {
        add => Touches.Released += value;
        remove => Touches.Released -= value;
    }

    protected override void OnCreate() => Touches.Clicked += OnPointerClick;

    void OnPointerClick(PointerTouch touch)
    {
        OnClickHandler?.Invoke(touch);
        OnClickAction?.Invoke();
    }
}
