using System.Globalization;

namespace Engine;

/// <summary>A field that the player writes in. Its label shows the text.</summary>
public sealed class TextInput : Control, ITouchHandler
{
    const float CaretWidth = 5;

    /// <summary>Seconds within which a second click belongs to the first.</summary>
    const double DoubleClick = 0.4;
    static readonly Color Marker = Color.Parse("#45AAEC") with { A = 0.4f };

    string _text = "";
    int _caret, _from, _shown;
    bool _hasWritten;
    float _room;

    /// <summary>What lies between here and the caret is marked, and what comes next takes its place.</summary>
    int _anchor;
    double _clickedAt = double.NegativeInfinity;

    /// <summary>The end of what was written, as long as an input method may still change it.</summary>
    string _growing = "";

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

    /// <summary>Stands there when nobody has written anything: whatever is written takes its place, wherever the caret is.</summary>
    public string Filler { get; set; } = "";

    /// <summary>Shows dots, for passwords.</summary>
    public bool Hidden { get; set { field = value; Refresh(); } }

    public bool Multiline { get; set; }

    /// <summary>Enter is not the end: the next line follows, as in a chat.</summary>
    public bool GoesOn { get; set; }

    /// <summary>Its dialog is there to write in, and comes up with the caret here.</summary>
    public bool IsAwaited { get; set; }

    public bool IsEditing { get; private set; }

    /// <summary>What is typed goes into a text.</summary>
    public static bool IsAnyEditing => Touches.Selected?.Get<TextInput>() is { IsEditing: true };

    /// <summary>
    /// The Escape key ends the typing, and nothing else. Where one is always about to write, as in a chat, nothing ends before the first letter.
    /// </summary>
    public static bool TakesEscape =>
        IsAnyEditing && Touches.Selected!.Get<TextInput>() is not ({ GoesOn: true, Text: "" } or { IsAwaited: true, _hasWritten: false });

    /// <summary>Where the caret stands on the screen.</summary>
    internal static Box? Caret
    {
        get
        {
            if (!IsAnyEditing || Touches.Selected!.Get<TextInput>() is not { Caption: { } label } input) return null;
            var box = input.CaretIn(label);
            Vector3 min = input.Object.ToWorld(new(box.Min, 0)), max = input.Object.ToWorld(new(box.Max, 0));
            return new(min.X, min.Y, max.X, max.Y);
        }
    }

    Label? Caption => field ??= Object.GetInChildren<Label>(true);

    float Room => Caption?.Object.Rect?.Width - CaretWidth ?? float.PositiveInfinity;

    Gesture ITouchHandler.Handles => Gesture.Tap;

    void ITouchHandler.Click(PointerTouch touch)
    {
        Edit();
        if (!IsEditing || Caption is not { } label) return;
        var point = label.Object.ToLocal(new Vector3(touch.Position, 0));
        var at = IndexAt(label, new(point.X, point.Y));
        var isSecond = Time.RealNow - _clickedAt < DoubleClick;
        _clickedAt = Time.RealNow;
        if (!isSecond) MoveCaret(at);
        else Mark(WordEnd(at, -1), WordEnd(at, 1));
    }

    void ITouchHandler.Select(bool isSelected)
    {
        if (!isSelected) EndEditing();
    }

    /// <summary>Without the event.</summary>
    public void SetQuietly(string text) => Set(text);

    /// <summary>Nobody types any further.</summary>
    public static void LeaveAny()
    {
        if (IsAnyEditing) Touches.Selected = null;
    }

    /// <summary>Takes the focus.</summary>
    public void Edit()
    {
        if (IsEditing || !IsOn) return;
        Touches.Selected = Object;
        // Somebody may have typed into the air.
        Input.FinishGrowing();
        (IsEditing, _hasWritten) = (true, false);
        _caret = _anchor = _text.Length;
        Refresh();
        Guard.Tell(Selected, this);
    }

    public void EndEditing()
    {
        if (!IsEditing) return;
        Finish();
        IsEditing = false;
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
        var growing = _growing;
        if (Input.Typed != "" || Input.HasGrown) Grow();
        // The input method has had the keys already. But a Korean syllable ends with whatever comes next, which then counts.
        if (growing != "" && (Input.KeyDown(Key.Backspace) || !IsKorean(growing[^1]))) return;
        if (Input.KeyHeld(Key.Control) || Input.KeyHeld(Key.Command)) FollowShortcuts();
        if (Input.KeyDown(Key.Backspace)) Put(IsMarked ? Start : Before, End, "");
        else if (Input.KeyDown(Key.Delete)) Put(Start, IsMarked ? End : After, "");
        if (Input.KeyDown(Key.Left)) MoveCaret(IsMarked && !IsMarking ? Start : Before);
        if (Input.KeyDown(Key.Right)) MoveCaret(IsMarked && !IsMarking ? End : After);
        if (Input.KeyDown(Key.Up)) MoveCaret(LineFrom(-1));
        if (Input.KeyDown(Key.Down)) MoveCaret(LineFrom(1));
        if (Input.KeyDown(Key.Home)) MoveCaret(0);
        if (Input.KeyDown(Key.End)) MoveCaret(_text.Length);
        if (Input.KeyDown(Key.Tab)) GoOn(Input.KeyHeld(Key.Shift) ? -1 : 1);
        else if (Input.KeyDown(Key.Enter)) Enter();
        else if (Input.KeyDown(Key.Escape)) EndEditing();
    }

    void FollowShortcuts()
    {
        if (Input.KeyDown(Key.V))
        {
            Finish();
            Write(Device.Clipboard);
        }
        if (Input.KeyDown(Key.A)) Mark(0, _text.Length);
        if (!IsMarked || Hidden || !(Input.KeyDown(Key.C) || Input.KeyDown(Key.X))) return;
        Device.Clipboard = _text[Start..End];
        if (Input.KeyDown(Key.X)) Put(Start, End, "");
    }

    // --- What grows

    static bool IsKorean(char letter) => letter is >= '\u1100' and <= '\u11FF' or >= '\u3130' and <= '\u318F' or >= '\uAC00' and <= '\uD7A3';

    /// <summary>What has been typed takes the place of what had grown, and is followed by what grows now.</summary>
    void Grow()
    {
        var typed = Input.Typed + Input.Growing;
        // A shortcut finishes a syllable, but on an X display nothing is typed while Control is held.
        if (typed == "" && Input.KeyHeld(Key.Control))
        {
            _growing = "";
            return;
        }
        if (_growing != "") _anchor = Math.Max(0, _caret - _growing.Length);
        if (typed == "") Put(Start, End, "");
        // There may be no room for it, or no such letters are wanted.
        var isTaken = Write(typed).EndsWith(Input.Growing, StringComparison.Ordinal) && _text[.._caret].EndsWith(Input.Growing, StringComparison.Ordinal);
        _growing = isTaken ? Input.Growing : "";
    }

    /// <summary>It stays as it stands there.</summary>
    void Finish()
    {
        if (_growing == "") return;
        _growing = "";
        Input.FinishGrowing();
    }

    // --- The caret, and what is marked

    bool IsMarked => _anchor != _caret;

    static bool IsMarking => Input.KeyHeld(Key.Shift);

    int Start => Math.Min(_anchor, _caret);

    int End => Math.Max(_anchor, _caret);

    void Mark(int from, int to)
    {
        Finish();
        (_anchor, _caret) = (from, to);
        Refresh();
    }

    protected internal override void Draw(QuadList quads)
    {
        if (!IsEditing || Caption is not { } label) return;
        if (IsMarked) DrawMarked(label, quads);
        else if (Time.RealNow % 1 <= 0.5) quads.Fill(CaretIn(label), label.Color);
    }

    Box CaretIn(Label label)
    {
        var at = FromLabel(label, label.CaretAt(PlaceOf(_caret)));
        return new(at.X, at.Y - label.Size * 1.2f, at.X + CaretWidth, at.Y);
    }

    /// <summary>Line by line, as far as it is in view.</summary>
    void DrawMarked(Label label, QuadList quads)
    {
        var places = Enumerable.Range(PlaceOf(Start), PlaceOf(End) - PlaceOf(Start) + 1).Select(label.CaretAt);
        foreach (var line in places.GroupBy(place => place.Y))
        {
            var min = FromLabel(label, new(line.Min(place => place.X), line.Key - label.ActualSize * label.LineHeight));
            var max = FromLabel(label, new(line.Max(place => place.X), line.Key));
            quads.Fill(new Box(min.X, min.Y, max.X, max.Y), Marker);
        }
    }

    Vector3 FromLabel(Label label, Vector2 point) => Object.ToLocal(label.Object.ToWorld(new Vector3(point, 0)));

    /// <summary>Where something of the text stands among the characters in view.</summary>
    int PlaceOf(int index)
    {
        index = Math.Clamp(index, _from, _from + _shown);
        return Hidden ? index - _from : _text[_from..index].EnumerateRunes().Count();
    }

    /// <summary>The end of a character that is nearest to a point in the label.</summary>
    int IndexAt(Label label, Vector2 point)
    {
        var height = label.ActualSize * label.LineHeight;
        var (best, least) = (_from, float.MaxValue);
        for (var at = _from; ; at += StringInfo.GetNextTextElementLength(_text, at))
        {
            var place = label.CaretAt(PlaceOf(at));
            // First the line, then the place in it.
            var distance = MathF.Abs(MathF.Round((place.Y - height / 2 - point.Y) / height)) * 10_000 + MathF.Abs(place.X - point.X);
            if (distance < least) (best, least) = (at, distance);
            if (at >= _from + _shown) return best;
        }
    }

    int LineFrom(int lines)
    {
        if (!Multiline || Caption is not { } label) return _caret;
        var height = label.ActualSize * label.LineHeight;
        return IndexAt(label, label.CaretAt(PlaceOf(_caret)) - new Vector2(0, height * (lines + 0.5f)));
    }

    /// <summary>How far the word reaches that this character belongs to. Of a password nobody learns where its words end.</summary>
    int WordEnd(int at, int step) => Pass(at, step, letter => Hidden || !char.IsWhiteSpace(letter));

    int Pass(int at, int step, Func<char, bool> isMeant)
    {
        while (at + Math.Min(step, 0) is var next && next >= 0 && next < _text.Length && isMeant(_text[next])) at += step;
        return at;
    }

    /// <summary>Keys take whole words with Control, on a Mac with Option.</summary>
    static bool IsByWord => Input.KeyHeld(Key.Control) || Input.KeyHeld(Key.Alt);

    int WordFrom(int step) => WordEnd(Pass(_caret, step, letter => !Hidden && char.IsWhiteSpace(letter)), step);

    int Before
    {
        get
        {
            if (IsByWord) return WordFrom(-1);
            var at = 0;
            for (var next = 0; next < _caret; next += StringInfo.GetNextTextElementLength(_text, next)) at = next;
            return at;
        }
    }

    int After => IsByWord ? WordFrom(1) : _caret < _text.Length ? _caret + StringInfo.GetNextTextElementLength(_text, _caret) : _caret;

    void Enter()
    {
        Finish();
        if (Multiline)
        {
            Write("\n");
            return;
        }
        Guard.Tell(Submitted, _text, this);
        if (!GoesOn) EndEditing();
    }

    /// <summary>To the next field of the same dialog, but only in the next frame, or the key would count there too.</summary>
    void GoOn(int step)
    {
        var fields = (Object.GetInParent<Canvas>()?.Object ?? Object).GetAllInChildren<TextInput>().FindAll(field => field == this || field.IsOn);
        var next = fields[(fields.IndexOf(this) + step + fields.Count) % fields.Count];
        MainThread.Post(() =>
        {
            if (next.IsAlive) next.Edit();
        });
    }

    /// <summary>Answers with what there was room for.</summary>
    string Write(string typed)
    {
        typed = string.Concat(typed.Where(c => !char.IsControl(c) || Multiline && c == '\n'));
        if (typed == "") return "";
        if (_text == Filler) (_anchor, _caret) = (0, _text.Length);
        if (Limit > 0) typed = Cut(typed, Math.Max(0, Limit - _text.Length + End - Start));
        Put(Start, End, typed);
        return typed;
    }

    void Put(int from, int to, string typed)
    {
        _caret = _anchor = to;
        _hasWritten = true;
        Text = _text[..from] + typed + _text[to..];
    }

    bool Set(string? text)
    {
        text ??= "";
        if (Limit > 0) text = Cut(text, Limit);
        if (_text == text) return false;
        // What stands behind the caret stays there, whoever changes the text.
        _caret = _anchor = Math.Clamp(text.Length - (_text.Length - _caret), 0, text.Length);
        _text = text;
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
        Finish();
        _caret = Math.Min(to, _text.Length);
        if (!IsMarking) _anchor = _caret;
        Refresh();
    }

    internal override void Refresh()
    {
        if (!Created || Caption is not { } label) return;
        var isEmpty = _text == "" && !IsEditing;
        label.Shade = new Color(1, 1, 1, isEmpty ? 0.5f : 1);
        var shown = Hidden ? new string('•', _text.Length) : _text;
        if (IsEditing && !Multiline) shown = PartInView(label, shown);
        _shown = shown.Length;
        label.Text = isEmpty ? Placeholder : shown;
        // What is typed finds its own direction; an invitation from the tables has theirs.
        label.RightToLeft = isEmpty && Texts.IsArabic && Backwards.IsFromTables(Placeholder);
        if (IsEditing && Multiline) FollowCaret(label);
    }

    /// <summary>Several lines scroll with it when they stand in a view of their own.</summary>
    void FollowCaret(Label label)
    {
        if (label.Object.GetInParent<ScrollView>() is not { } view || !view.Object.IsBelow(Object)) return;
        view.Content.Rect?.Rebuild();
        var top = label.CaretAt(PlaceOf(_caret));
        view.Reveal(label.Object.ToWorld(new Vector3(top, 0)), label.Object.ToWorld(new Vector3(top.X, top.Y - label.ActualSize * label.LineHeight, 0)));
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
