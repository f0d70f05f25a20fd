namespace Engine;

public enum ButtonState { Normal, Hover, Pressed, Selected, Disabled }

/// <summary>Shades of a button, by its state.</summary>
public sealed record ButtonColors
{
    internal static readonly ButtonColors Usual = new();

    public Color Normal { get; init; } = Color.White;
    public Color Hover { get; init; } = new(0.94f, 0.94f, 0.94f);
    public Color Pressed { get; init; } = new(0.92f, 0.92f, 0.92f);
    public Color Selected { get; init; } = Color.White;
    public Color Disabled { get; init; } = Color.White;

    /// <summary>Applied to each of them.</summary>
    public float Multiplier { get; init; } = 1;

    public float FadeSeconds { get; init; } = 0.1f;

    public Color this[ButtonState state]
    {
        get
        {
            var color = state switch
            {
                ButtonState.Hover => Hover,
                ButtonState.Pressed => Pressed,
                ButtonState.Selected => Selected,
                ButtonState.Disabled => Disabled,
                _ => Normal
            };
            return color * new Color(Multiplier, Multiplier, Multiplier, Multiplier);
        }
    }
}

/// <summary>Does something when it is tapped.</summary>
public class Button : Control, ITouchHandler, IScope
{
    const float Shrinking = 0.03f;

    bool _isPressed, _isHovered, _isSelected;
    float _depth;
    Tween? _sinking;

    public ButtonColors Colors { get; set { field = value; Show(true); } } = ButtonColors.Usual;

    /// <summary>
    /// Shown in place of the image's sprite while a finger is on it. Usually the one called like that sprite, with "-pressed"
    /// after it.
    /// </summary>
    public Sprite? PressedSprite { get; set; }

    public Sprite? DisabledSprite { get; set { field = value; Show(true); } }

    /// <summary>How much lower it stands while a finger is on it, with all that it carries.</summary>
    public float Sink { get; set; }

    /// <summary>A mark or a ground that only closes what lies in front. Where several lie above each other, one taps through them.</summary>
    public bool IsWayOut { get; set; }

    /// <summary>An answer that closes it, as "No" does. Nobody means to give two of them at one place.</summary>
    public bool IsLastWord { get; set; }

    /// <summary>Listeners of the game's code.</summary>
    public event Action? Clicked;

    /// <summary>What the template does on a click. Stays when the code's listeners are cleared.</summary>
    public event Action? TemplateClicked;

    public ButtonState State { get; private set; }

    Gesture ITouchHandler.Handles => Gesture.Tap;

    void ITouchHandler.Press(PointerTouch touch) => Set(ref _isPressed, true);

    void ITouchHandler.Release(PointerTouch touch) => Set(ref _isPressed, false);

    void ITouchHandler.Hover(bool isOver) => Set(ref _isHovered, isOver);

    void ITouchHandler.Select(bool isSelected) => Set(ref _isSelected, isSelected);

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

    protected internal override void OnEnable()
    {
        // A finger that held it when it was hidden is long gone.
        _isPressed = _isHovered = false;
        _sinking?.Kill();
        _depth = 0;
        State = Present;
        Show(true);
    }

    protected internal override void OnHierarchyChanged() => Refresh();

    /// <summary>Shows a new state. Overridden by buttons that show it on more than their own image.</summary>
    protected virtual void DoStateTransition(ButtonState state, bool instant)
    {
        Get<Image>()?.ShadeTo(Colors[state], instant ? 0 : Colors.FadeSeconds);
        // Of many a tool only the icon is to be seen.
        Get<Overlay>()?.ShadeTo(Colors[state], instant ? 0 : Colors.FadeSeconds);
    }

    internal override void Refresh()
    {
        if (State == Present) return;
        State = Present;
        Show(!IsEffective);
        if (Sink > 0 && IsEffective) SinkTo(State == ButtonState.Pressed ? 1 : 0);
    }

    void Show(bool instant)
    {
        if (!Created) return;
        DoStateTransition(State, instant);
        if (Get<Image>() is not { } image) return;
        image.Face = State switch
        {
            ButtonState.Pressed => PressedSprite ?? (image.Sprite == null ? null : Assets.Find<Sprite>($"{image.Sprite.Name}-pressed")),
            ButtonState.Disabled => DisabledSprite,
            _ => null
        };
    }

    ButtonState Present => !IsOn ? ButtonState.Disabled
        : _isPressed ? ButtonState.Pressed
        : _isHovered ? ButtonState.Hover
        : _isSelected ? ButtonState.Selected
        : ButtonState.Normal;

    void Set(ref bool flag, bool value)
    {
        flag = value;
        Refresh();
    }

    void SinkTo(float depth)
    {
        var from = _depth;
        _sinking?.Kill();
        _sinking = Tweens.Value(this, depth > 0 ? 0.05 : 0.12, t => _depth = float.Lerp(from, depth, t)).Real();
    }

    void IScope.Apply(ref Scope scope)
    {
        if (_depth <= 0 || Object.Rect is not { } rect) return;
        var middle = Object.ToWorld(new Vector3((rect.Min + rect.Max) / 2, 0));
        var shift = Matrix4x4.CreateScale(1 - Shrinking * _depth, 1 - Shrinking * _depth, 1, middle)
            * Matrix4x4.CreateTranslation(0, -Sink * _depth, 0);
        scope.Shift = scope.Shift is { } outer ? shift * outer : shift;
    }
}
