namespace Engine;

/// <summary>A switch with two states.</summary>
public sealed class Toggle : Control
{
    public event Action<bool>? Changed;

    public bool On
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Changed?.Invoke(value);
        }
    }

    public void SetQuietly(bool on) { }
}
