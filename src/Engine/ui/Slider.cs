namespace Engine;

/// <summary>A number that the player sets by dragging.</summary>
public sealed class Slider : Control
{
    public event Action<float>? Changed;

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    /// <summary>Only whole numbers.</summary>
    public bool Whole { get; set; }

    public float Value
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Changed?.Invoke(value);
        }
    }

    public void SetQuietly(float value) { }
}
