using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>A field that the player writes in. Its label shows the text.</summary>
public sealed class TextInput : Control, ITouchHandler
{
    const float CaretWidth = 5;
    static readonly Color Marker = Color.Parse("#45AAEC") with { A = 0.4f };

    string _text = "";
    int _caret, _from;
    float _room;

    /// <summary>All of it is marked, and what comes next takes its place.</summary>
    bool _isMarked;

    public event Action? Selected;
    public event Action<string>? Changed;
    /// <summary>Enter was pressed in a field of one line.</summary>
    public event Action<string>? Submitted;
    public event Action<string>? Ended;

    public string Text
    {
        get => _text;
        set
        {
            if (Set(value)) Tell(Changed, _text, () => _text);
        }
    }

    /// <summary>The most characters; 0 is any number.</summary>
    public int Limit { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public string Placeholder { get; set { field = value; Refresh(); } } = "";

    /// <summary>Shows dots, for passwords.</summary>
    public bool Hidden { get; set { field = value; Refresh(); } }

    public bool Multiline { get; set; }

    public bool IsEditing { get; private set; }

    /// <summary>What is typed goes into a text.</summary>
    public static bool IsAnyEditing => Touches.Selected?.Get<TextInput>() is { IsEditing: true };

    Label? Caption => field ??= Object.GetInChildren<Label>(true);

    float Room => Caption?.Object.Rect?.Width - CaretWidth ?? float.PositiveInfinity;

    Gesture ITouchHandler.Handles => Gesture.Tap;

    void ITouchHandler.Click(PointerTouch touch) => Edit();

    void ITouchHandler.Select(bool isSelected)
    {
        if (!isSelected) EndEditing();
    }

    /// <summary>Without the event.</summary>
    public void SetQuietly(string text) => Set(text);

    /// <summary>Takes the focus.</summary>
    public void Edit()
    {
        if (IsEditing || !IsOn) return;
        Touches.Selected = Object;
        IsEditing = true;
        _caret = _text.Length;
        Refresh();
        Guard.Tell(Selected, this);
    }

    public void EndEditing()
    {
        if (!IsEditing) return;
        IsEditing = _isMarked = false;
        _from = 0;
        Refresh();
        Guard.Tell(Ended, _text, this);
    }

    protected internal override void OnCreate()
    {
        if (Caption != null) Caption.IsPlain = true;
        Refresh();
    }

    protected internal override void OnDisable() => EndEditing();

    protected internal override void OnUpdate()
    {
        if (!IsEditing) return;
        // Something may have appeared beside the text.
        if (Room != _room) Refresh();
        if (Input.Typed != "") Write(Input.Typed);
        if (Input.KeyHeld(Key.Control) || Input.KeyHeld(Key.Command)) FollowShortcuts();
        if (_isMarked && (Input.KeyDown(Key.Backspace) || Input.KeyDown(Key.Delete))) Text = "";
        if (Input.KeyDown(Key.Backspace) && _caret > 0) Text = _text.Remove(Before, _caret - Before);
        if (Input.KeyDown(Key.Delete) && _caret < _text.Length)
        {
            var caret = _caret;
            Text = _text.Remove(caret, After - caret);
            MoveCaret(caret);
        }
        if (Input.KeyDown(Key.Left)) MoveCaret(Before);
        if (Input.KeyDown(Key.Right)) MoveCaret(After);
        if (Input.KeyDown(Key.Home)) MoveCaret(0);
        if (Input.KeyDown(Key.End)) MoveCaret(_text.Length);
        if (Input.KeyDown(Key.Enter)) Enter();
        else if (Input.KeyDown(Key.Escape)) EndEditing();
    }

    void FollowShortcuts()
    {
        if (Input.KeyDown(Key.V)) Write(Device.Clipboard);
        if (Input.KeyDown(Key.A)) _isMarked = _text != "";
        if (!_isMarked || Hidden || !(Input.KeyDown(Key.C) || Input.KeyDown(Key.X))) return;
        Device.Clipboard = _text;
        if (Input.KeyDown(Key.X)) Text = "";
    }

    protected internal override void Draw(QuadList quads)
    {
        if (!IsEditing || Caption is not { } label) return;
        if (_isMarked)
        {
            var words = label.Written();
            var (min, max) = (FromLabel(words.Min), FromLabel(words.Max));
            quads.Fill(new Box(min.X, min.Y, max.X, max.Y), Marker);
        }
        else if (Time.RealNow % 1 <= 0.5)
        {
            var at = FromLabel(label.CaretAt(_text == "" ? 0 : _text[_from.._caret].EnumerateRunes().Count()));
            quads.Fill(new Box(at.X, at.Y - label.Size * 1.2f, at.X + CaretWidth, at.Y), label.Color);
        }

        Vector3 FromLabel(Vector2 point) => Object.ToLocal(label.Object.ToWorld(new Vector3(point, 0)));
    }

    int Before
    {
        get
        {
            var at = 0;
            for (var next = 0; next < _caret; next += StringInfo.GetNextTextElementLength(_text, next)) at = next;
            return at;
        }
    }

    int After => _caret < _text.Length ? _caret + StringInfo.GetNextTextElementLength(_text, _caret) : _caret;

    void Enter()
    {
        if (Multiline)
        {
            Write("\n");
            return;
        }
        Guard.Tell(Submitted, _text, this);
        EndEditing();
    }

    void Write(string typed)
    {
        typed = string.Concat(typed.Where(c => !char.IsControl(c) || Multiline && c == '\n'));
        if (typed == "") return;
        var (before, after) = _isMarked ? ("", "") : (_text[.._caret], _text[_caret..]);
        if (Limit > 0) typed = Cut(typed, Math.Max(0, Limit - before.Length - after.Length));
        Text = before + typed + after;
        _isMarked = false;
    }

    bool Set(string? text)
    {
        text ??= "";
        if (Limit > 0) text = Cut(text, Limit);
        if (_text == text) return false;
        // What stands behind the caret stays there, whoever changes the text.
        _caret = _isMarked ? text.Length : Math.Clamp(text.Length - (_text.Length - _caret), 0, text.Length);
        _text = text;
        _isMarked = false;
        Refresh();
        return true;
    }

    /// <summary>Never between the halves of one character.</summary>
    static string Cut(string text, int length)
    {
        if (text.Length <= length) return text;
        var end = 0;
        while (end + StringInfo.GetNextTextElementLength(text, end) is var next && next <= length) end = next;
        return text[..end];
    }

    void MoveCaret(int to)
    {
        _caret = Math.Min(to, _text.Length);
        _isMarked = false;
        Refresh();
    }

    internal override void Refresh()
    {
        if (!Created || Caption is not { } label) return;
        var isEmpty = _text == "" && !IsEditing;
        label.Shade = new Color(1, 1, 1, isEmpty ? 0.5f : 1);
        var shown = Hidden ? new string('•', _text.Length) : _text;
        if (IsEditing && !Multiline) shown = PartInView(label, shown);
        label.Text = isEmpty ? Placeholder : shown;
        // What is typed finds its own direction; an invitation from the tables has theirs.
        label.RightToLeft = isEmpty && Texts.IsArabic && Backwards.IsFromTables(Placeholder);
    }

    /// <summary>A line that is too long for its field moves with the caret.</summary>
    string PartInView(Label label, string text)
    {
        _room = Room;
        _from = Math.Min(_from, _caret);
        while (_from < _caret && label.WidthOf(text[_from.._caret]) > _room) _from++;
        var end = text.Length;
        while (end > _caret && label.WidthOf(text[_from..end]) > _room) end--;
        return text[_from..end];
    }
}
