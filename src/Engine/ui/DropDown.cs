namespace Engine;

/// <summary>One of several texts, chosen from a list that opens beside it. Its label shows the choice.</summary>
public sealed class DropDown : Control, ITouchHandler
{
    const float LineHeight = 100, LongestList = 900, Margin = 20, Gap = 10;

    readonly List<string> _options = [];
    int _value;
    SceneObject? _list;

    public event Action<int>? Changed;

    public int Value
    {
        get => _value;
        set
        {
            if (Set(value)) Tell(Changed, _value, () => _value);
        }
    }

    /// <summary>Behind the open list.</summary>
    public Sprite? ListSprite { get; set; }

    /// <summary>Behind the current line of the open list.</summary>
    public Sprite? CurrentSprite { get; set; }

    public bool IsOpen => _list is { IsAlive: true };

    Label? Caption => field ??= Object.GetInChildren<Label>(true);

    Gesture ITouchHandler.Handles => Gesture.Tap;

    void ITouchHandler.Click(PointerTouch touch)
    {
        if (IsOn) Open();
    }

    public void Add(string text)
    {
        _options.Add(text);
        ShowChoice();
    }

    /// <summary>Takes all options away and selects the first of those to come, without the event.</summary>
    public void Clear()
    {
        _options.Clear();
        _value = 0;
        ShowChoice();
    }

    /// <summary>Without the event.</summary>
    public void SetQuietly(int value) => Set(value);

    protected internal override void OnCreate() => ShowChoice();

    protected internal override void OnDisable() => Close();

    bool Set(int value)
    {
        value = Math.Clamp(value, 0, Math.Max(0, _options.Count - 1));
        if (_value == value) return false;
        _value = value;
        ShowChoice();
        return true;
    }

    void ShowChoice()
    {
        if (Created) Caption?.Text = _value < _options.Count ? _options[_value] : "";
    }

    void Open()
    {
        if (IsOpen || _options.Count == 0 || Object.Rect is not { } rect) return;
        // Of equal canvases the latest lies in front.
        _list = new SceneObject($"{Name} List");
        _list.Add<Canvas>().Order = OrderAround(Object);
        _list.Add<Image>();
        _list.Add<Button>().Clicked += Close;
        Unfolded.Add(Object, _list, Close);

        var (corner, end) = (Object.ToWorld(new Vector3(rect.Min, 0)), Object.ToWorld(new Vector3(rect.Max, 0)));
        var height = Math.Min(LongestList, _options.Count * LineHeight + 2 * Margin);
        var top = corner.Y >= height + Gap ? corner.Y - Gap : Math.Min(Screen.Height, end.Y + Gap + height);
        var panel = Part("Panel", _list, new(corner.X, top), new(end.X - corner.X, height));
        panel.Add<Image>().Sprite = ListSprite;

        var width = end.X - corner.X - 2 * Margin;
        var view = Part("Lines", panel, new(Margin, height - Margin), new(width, height - 2 * Margin)).Add<ScrollView>();
        view.Content.Rect!.Height = _options.Count * LineHeight;
        for (var i = 0; i < _options.Count; i++) AddLine(view.Content, i, width);
        view.ContentPosition = new(0, (_value - 1) * LineHeight);
    }

    void AddLine(SceneObject content, int index, float width)
    {
        var line = Part($"{index}", content, new(0, (_options.Count - index) * LineHeight), new(width, LineHeight));
        line.Add<Image>().Sprite = index == _value ? CurrentSprite : null;
        line.Add<Button>().Clicked += () =>
        {
            Close();
            Value = index;
        };
        var label = Part("Text", line, new(Margin, LineHeight), new(width - 2 * Margin, LineHeight)).Add<Label>();
        label.Text = _options[index];
        if (Caption is not { } like) return;
        (label.Size, label.Weight, label.Color, label.Align, label.RightToLeft) = (like.Size, like.Weight, like.Color, like.Align, like.RightToLeft);
    }

    void Close()
    {
        _list?.Destroy();
        _list = null;
    }

    /// <summary>A rectangle by its upper left corner, seen from the lower left of its parent.</summary>
    static SceneObject Part(string name, SceneObject parent, Vector2 corner, Vector2 size)
    {
        var rect = new SceneObject(name, parent).Add<Rect>();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, Vector2.Zero, new(0, 1));
        (rect.AnchoredPosition, rect.Size) = (corner, size);
        return rect.Object;
    }

    static int OrderAround(SceneObject obj)
    {
        for (var canvas = obj.GetInParent<Canvas>(); canvas != null; canvas = canvas.Object.Parent?.GetInParent<Canvas>())
            if (canvas.IsApart) return canvas.Order;
        return 0;
    }
}
