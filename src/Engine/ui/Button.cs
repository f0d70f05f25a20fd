namespace Engine;

/// <summary>Tints of a button's picture, by its state.</summary>
public sealed record ButtonColors
{
    public Color Normal { get; init; } = Color.White;
    public Color Hover { get; init; } = Color.White;
    public Color Pressed { get; init; } = new(0.92f, 0.92f, 0.92f);
    public Color Selected { get; init; } = Color.White;
    public Color Disabled { get; init; } = Color.White;
}

/// <summary>Does something when it is tapped.</summary>
public class Button : Control
{
    public ButtonColors Colors { get; set; } = new();

    /// <summary>Shown in place of the usual picture.</summary>
    public Sprite? PressedSprite { get; set; }

    public Sprite? DisabledSprite { get; set; }

    /// <summary>Listeners of the game's code.</summary>
    public event Action? Clicked;

    /// <summary>Removes those of the code and leaves the template's.</summary>
    public void ClearListeners() => Clicked = null;

    /// <summary>Runs the listeners, even when it is not interactable.</summary>
    public void Click() => Clicked?.Invoke();
}
