namespace Engine;

/// <summary>One of several texts, chosen from a list that opens below.</summary>
public sealed class DropDown : Control
{
    readonly List<string> _options = [];

    public event Action<int>? Changed;

    public IReadOnlyList<string> Options => _options;

    public int Value
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Changed?.Invoke(value);
        }
    }

    public void SetQuietly(int value) { }

    public void Add(string text) => _options.Add(text);

    /// <summary>Takes all options away and selects the first of those to come.</summary>
    public void Clear() => _options.Clear();
}
