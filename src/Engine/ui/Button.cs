namespace Engine;

/// <summary>Tints of a button, by its state.</summary>
public sealed record ButtonColors
{
    public Color Normal { get; init; } = Color.White;
    public Color Hover { get; init; } = Color.White;
    public Color Pressed { get; init; } = new(0.92f, 0.92f, 0.92f);
    public Color Selected { get; init; } = Color.White;
    public Color Disabled { get; init; } = Color.White;
}

/// <summary>Does something when it is tapped.</summary>
public class Button : Control, ITouchHandler
{
    public ButtonColors Colors { get; set; } = new();

    /// <summary>Listeners of the game's code.</summary>
    public event Action? Clicked;

    /// <summary>What the template does on a click. Stays when the code's listeners are cleared.</summary>
    public event Action? TemplateClicked;

    Gesture ITouchHandler.Handles => Gesture.Press | Gesture.Click;

    void ITouchHandler.Click(PointerTouch touch)
    {
        if (IsOn) Click();
    }

    public void ClearListeners() => Clicked = null;

    /// <summary>Runs the listeners, even when it is not interactable.</summary>
    public void Click()
    {
        Guard.Tell(TemplateClicked, this);
        Guard.Tell(Clicked, this);
    }
}
