namespace Engine;

/// <summary>A field that the player writes in.</summary>
public sealed class TextInput : Control
{
    public event Action? Selected;
    public event Action<string>? Changed;
    public event Action<string>? Submitted;
    public event Action<string>? Ended;

    public string Text
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Changed?.Invoke(value);
        }
    } = "";

    /// <summary>The most characters; 0 is any number.</summary>
    public int Limit { get; set; }

    public string Placeholder { get; set; } = "";

    /// <summary>Shows dots, for passwords.</summary>
    public bool Hidden { get; set; }

    public bool Multiline { get; set; }

    public bool IsEditing { get; private set; }

    public void SetQuietly(string text) { }

    /// <summary>Takes the focus.</summary>
    public void Edit()
    {
        IsEditing = true;
        Selected?.Invoke();
    }

    public void EndEditing()
    {
        IsEditing = false;
        Submitted?.Invoke(Text);
        Ended?.Invoke(Text);
    }
}
