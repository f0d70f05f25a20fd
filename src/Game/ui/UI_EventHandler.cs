namespace Game;

/// <summary>Passes touches of its object on to whoever asked for them.</summary>
public class UI_EventHandler : Component
{
    public Action? OnClickAction;
    public Action<PointerTouch>? OnClickHandler, OnDragHandler, OnDownHandler, OnUpHandler;

    protected override void OnCreate()
    {
        var touches = Object.GetOrAdd<TouchHandler>();
        touches.Clicked += OnPointerClick;
        touches.Dragged += touch => OnDragHandler?.Invoke(touch);
        touches.Pressed += touch => OnDownHandler?.Invoke(touch);
        touches.Released += touch => OnUpHandler?.Invoke(touch);
    }

    void OnPointerClick(PointerTouch touch)
    {
        OnClickHandler?.Invoke(touch);
        OnClickAction?.Invoke();
    }
}
