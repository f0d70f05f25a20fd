namespace Engine;

/// <summary>A number that the player sets by dragging. Its image is the track.</summary>
public sealed class Slider : Control, ITouchHandler
{
    float _value;

    public event Action<float>? Changed;

    public float Min { get; set { field = value; Value = _value; } }

    public float Max { get; set { field = value; Value = _value; } } = 1;

    /// <summary>Only whole numbers.</summary>
    public bool Whole { get; set { field = value; Value = _value; } }

    public float Value
    {
        get => _value;
        set
        {
            if (Set(value)) Tell(Changed, _value, () => _value);
        }
    }

    /// <summary>Covers the track from the left up to the handle.</summary>
    public Sprite? Filling { get; set; }

    public Color FillingColor { get; set; } = Color.White;

    public Sprite? Handle { get; set; }

    Gesture ITouchHandler.Handles => Gesture.Press | Gesture.Drag;

    void ITouchHandler.Press(PointerTouch touch) => Follow(touch);

    void ITouchHandler.Drag(PointerTouch touch) => Follow(touch);

    /// <summary>Without the event.</summary>
    public void SetQuietly(float value) => Set(value);

    protected internal override void Draw(QuadList quads)
    {
        if (Object.Rect is not { } rect) return;
        var (min, max) = (rect.Min, rect.Max);
        // With one thing to choose from, all of it is chosen.
        var share = Max > Min ? (_value - Min) / (Max - Min) : _value > 0 ? 1 : 0;
        // The handle stays within the track.
        var half = Handle == null ? 0 : Handle.Size.X / 2;
        var x = float.Lerp(min.X + half, max.X - half, share);
        if (Filling != null && x > min.X) quads.AddSliced(Filling, new Box(min, max with { X = x }), FillingColor);
        if (Handle == null) return;
        var middle = new Vector2(x, (min.Y + max.Y) / 2);
        quads.Add(Handle, new Box(middle - Handle.Size / 2, middle + Handle.Size / 2), Color.White);
    }

    void Follow(PointerTouch touch)
    {
        if (!IsOn || Object.Rect is not { } rect) return;
        var half = Handle == null ? 0 : Handle.Size.X / 2;
        var share = (rect.ToLocal(touch.Position).X - rect.Min.X - half) / Math.Max(1, rect.Width - 2 * half);
        Value = float.Lerp(Min, Max, Math.Clamp(share, 0, 1));
    }

    bool Set(float value)
    {
        value = Math.Clamp(Whole ? MathF.Round(value) : value, Min, Math.Max(Min, Max));
        if (_value == value || float.IsNaN(value)) return false;
        _value = value;
        return true;
    }
}
