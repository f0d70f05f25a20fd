namespace Engine;

/// <summary>A row that exists, and the index that it stands for.</summary>
public sealed class ListRow(int index, SceneObject row)
{
    public int Index => index;

    public SceneObject Object => row;

    public bool IsActive => row.Active;
}

/// <summary>Rows or cells in a scroll view, of which only those in view exist, and one line more on each side.</summary>
public sealed class RecyclingList : Component
{
    readonly List<ListRow> _rows = [];
    readonly Stack<SceneObject> _stock = [];
    SceneObject? _stockRoom;
    float[] _starts = [];
    Vector2 _scale = Vector2.One, _viewSize;
    float _shownAt = float.NaN;
    bool _isFilling, _isEmptied = true;
    int? _asked;

    /// <summary>Shows the data of an index in a row, and sets everything that it uses.</summary>
    public event Action<int, SceneObject>? Fill;

    /// <summary>The template of a row. A change drops the old ones.</summary>
    public string Row
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            DropRows();
        }
    } = "";

    /// <summary>Along the way of scrolling.</summary>
    public float RowHeight { get; set; } = 100;

    /// <summary>For rows of different heights, by their index; it wins over <see cref="RowHeight"/>.</summary>
    public Func<int, float>? HeightOf { get; set; }

    public float Spacing { get; set; }

    /// <summary>Makes it a grid with as many cells to a line as fit. Counts and indices are then those of cells.</summary>
    public float CellWidth { get; set; }

    public int Count { get; private set; }

    /// <summary>Shown while there is nothing to list. Before the first count nobody knows that yet.</summary>
    public SceneObject? InsteadOfRows { get; set; }

    /// <summary>In the order of their indices.</summary>
    public IReadOnlyList<ListRow> LiveRows => _rows;

    public ScrollView View => field ??= Object.GetOrAdd<ScrollView>();

    public Vector2 ContentPosition { get => View.ContentPosition; set => View.ContentPosition = value; }

    public Vector2 Position01 { get => View.Position01; set => View.Position01 = value; }

    /// <summary>1 when it scrolls up and down, 0 when it scrolls to the side.</summary>
    int Main => View.Vertical ? 1 : 0;

    int PerLine => CellWidth > 0 ? Math.Max(1, (int)((Width + Spacing + 0.01f) / (CellWidth + Spacing))) : 1;

    /// <summary>The room for a line.</summary>
    float Width => View.Content.Rect!.Size[1 - Main];

    int Lines => (Count + PerLine - 1) / PerLine;

    /// <summary>How far the content has moved beyond the near edge of the view.</summary>
    float Offset => Main == 1 ? ContentPosition.Y : -ContentPosition.X;

    /// <summary>Stops, goes to the top and fills every row in view.</summary>
    public void Init(int count)
    {
        StopMotion();
        if (!_isFilling) Pin();
        ContentPosition = ContentPosition.WithElement(Main, 0);
        Refresh(count);
    }

    /// <summary>Fills every row in view once. The content stays where it is, as far as its new length allows.</summary>
    public void Refresh(int count)
    {
        _asked = Math.Max(0, count);
        if (!_isFilling) Answer(isAfterFill: false);
    }

    /// <summary>Refreshes as asked for. What a fill asks for comes after it, and only once, or it would ask forever.</summary>
    void Answer(bool isAfterFill)
    {
        int? done = null;
        while (_asked is { } count && count != done)
        {
            _asked = null;
            Count = count;
            _isEmptied = false;
            Measure();
            Show(all: true);
            if (isAfterFill) done = count;
            isAfterFill = true;
        }
        _asked = null;
        InsteadOfRows?.Active = Count == 0;
    }

    /// <summary>Hides all rows and keeps them; a refresh that follows gives each index its former object back.</summary>
    public void RecycleAll()
    {
        _isEmptied = true;
        InsteadOfRows?.Active = false;
        foreach (var row in _rows) PutToRest(row.Object);
    }

    /// <summary>Destroys the rows and the stock.</summary>
    public void DropRows()
    {
        foreach (var row in _rows) Store(row.Object);
        _rows.Clear();
        foreach (var row in _stock) Assets.Release(row);
        _stock.Clear();
        _isEmptied = true;
    }

    /// <summary>Shows this index as the first, at once, as far as the length allows.</summary>
    public void ScrollTo(int index)
    {
        if (Count == 0) return;
        StopMotion();
        SetOffset(StartOf(Math.Clamp(index, 0, Count - 1) / PerLine));
        Follow();
    }

    public void StopMotion() => View.StopMotion();

    /// <summary>Brings the rows in line with where the content stands now.</summary>
    internal void Follow()
    {
        if (_isFilling || _isEmptied || _shownAt == Offset && _viewSize == Object.Rect!.Size) return;
        // In a view of another width, other cells share a line.
        if (_viewSize != Object.Rect!.Size) Measure();
        Show(all: false);
        Answer(isAfterFill: true);
    }

    /// <summary>Holds the content at its near edge, from where all rows are measured.</summary>
    void Pin()
    {
        Layout.Settle(Object);
        var rect = View.Content.Rect ?? View.Content.Add<Rect>();
        var edge = Main == 1 ? 1 : 0;
        if (rect.AnchorMin[Main] == edge && rect.AnchorMax[Main] == edge && rect.Pivot[Main] == edge) return;
        rect.AnchorMin = rect.AnchorMin.WithElement(Main, edge);
        rect.AnchorMax = rect.AnchorMax.WithElement(Main, edge);
        rect.Pivot = rect.Pivot.WithElement(Main, edge);
        ContentPosition = ContentPosition.WithElement(Main, 0);
    }

    void Measure()
    {
        Pin();
        _viewSize = Object.Rect!.Size;
        var lines = Lines;
        if (HeightOf != null)
        {
            if (_starts.Length <= lines) _starts = new float[lines + 1];
            for (var line = 0; line < lines; line++) _starts[line + 1] = _starts[line] + HeightOf(line * PerLine) + Spacing;
        }
        var content = View.Content.Rect!;
        var length = Math.Max(0, StartOf(lines) - Spacing);
        if (content.Size[Main] != length) content.Size = content.Size.WithElement(Main, length);
        SetOffset(Offset);
    }

    void SetOffset(float offset)
    {
        offset = Math.Clamp(offset, 0, Math.Max(0, View.Content.Rect!.Size[Main] - _viewSize[Main]));
        ContentPosition = ContentPosition.WithElement(Main, Main == 1 ? offset : -offset);
    }

    float StartOf(int line) => HeightOf != null ? _starts[line] : line * (RowHeight + Spacing);

    /// <summary>The line that covers a point of the content.</summary>
    int LineAt(float point)
    {
        if (HeightOf == null) return (int)(point / Math.Max(1, RowHeight + Spacing));
        var found = Array.BinarySearch(_starts, 0, Lines + 1, point);
        return found >= 0 ? found : ~found - 1;
    }

    void Show(bool all)
    {
        _shownAt = Offset;
        var first = Math.Max(0, LineAt(Offset) - 1) * PerLine;
        var end = Math.Min(Count, (LineAt(Offset + _viewSize[Main]) + 2) * PerLine);

        var spare = new Stack<SceneObject>();
        for (var i = _rows.Count - 1; i >= 0; i--)
        {
            if (_rows[i].Index >= first && _rows[i].Index < end) continue;
            PutToRest(_rows[i].Object);
            spare.Push(_rows[i].Object);
            _rows.RemoveAt(i);
        }

        _isFilling = true;
        for (var index = first; index < end; index++)
        {
            var place = index - first;
            var isNew = place >= _rows.Count || _rows[place].Index != index;
            if (isNew)
            {
                if (Make(spare) is not { } made) break;
                made.Name = $"{index}";
                _rows.Insert(place, new ListRow(index, made));
            }
            var row = _rows[place].Object;
            if (row.SiblingIndex != place) row.SiblingIndex = place;
            Put(row, index);
            row.Active = true;
            if (isNew || all) Tell(index, row);
            // A listener has taken the rows away.
            if (_isEmptied) break;
        }
        _isFilling = false;
        foreach (var row in spare) Store(row);
    }

    void Tell(int index, SceneObject row)
    {
        foreach (var fill in Delegate.EnumerateInvocationList(Fill)) Guard.Run(() => fill(index, row), this);
    }

    SceneObject? Make(Stack<SceneObject> spare)
    {
        if (spare.TryPop(out var row)) return row;
        if (_stock.TryPop(out row))
        {
            row.SetParent(View.Content, keepWorld: false);
            return row;
        }
        row = Assets.Instantiate(Row, View.Content);
        if (row != null) _scale = new Vector2(row.LocalScale.X, row.LocalScale.Y);
        return row;
    }

    void Put(SceneObject row, int index)
    {
        var line = index / PerLine;
        var height = HeightOf != null ? StartOf(line + 1) - StartOf(line) - Spacing : RowHeight;
        row.Rect!.Put(Main, StartOf(line), height);
        if (CellWidth <= 0) return;
        // Cells stand in the middle of the line.
        var margin = (Width - PerLine * (CellWidth + Spacing) + Spacing) / 2;
        row.Rect.Put(1 - Main, margin + index % PerLine * (CellWidth + Spacing), CellWidth);
    }

    /// <summary>Ends all that goes on in a row, so that its next index starts afresh.</summary>
    void PutToRest(SceneObject row)
    {
        row.Active = false;
        Tweens.KillBelow(row);
        row.LocalScale = new Vector3(_scale, 1);
    }

    /// <summary>Outside the content, whose children are the rows in view and what the game adds.</summary>
    void Store(SceneObject row)
    {
        PutToRest(row);
        if (_stockRoom is not { IsAlive: true }) _stockRoom = new SceneObject("Stock", Object) { Active = false };
        row.Name = Row;
        row.SetParent(_stockRoom, keepWorld: false);
        _stock.Push(row);
    }
}
