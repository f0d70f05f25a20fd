namespace Engine;

/// <summary>A point of a rectangle where things gather.</summary>
public enum Place { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

/// <summary>Owns the places of its active children. Widths are settled first, since the height of a text depends on its width.</summary>
public abstract class LayoutGroup : Component, ILayoutSize
{
    readonly List<SceneObject> _items = [];
    Vector2 _wanted = Vector2.Zero, _placed = new(-1);
    bool _stale = true, _itemsKnown, _widthKnown, _heightKnown, _placing, _settled;

    /// <summary>Between neighbours; a negative number lets them overlap.</summary>
    public float Spacing { get; set => Set(ref field, value); }

    public Padding Padding { get; set => Set(ref field, value); }

    public Place Align { get; set => Set(ref field, value); }

    /// <summary>Places its children when it is first shown and then lets them be.</summary>
    public bool Once { get; set => Set(ref field, value); }

    /// <summary>Is as long as its content: a row as wide, a column or grid as high.</summary>
    public bool FitsContent { get; set => Set(ref field, value); }

    /// <summary>The same across: a row as high, a column or grid as wide as its content.</summary>
    public bool FitsAcross { get; set => Set(ref field, value); }

    public float PreferredWidth => Measure(0);

    public float PreferredHeight => Measure(1);

    internal bool IsQueued;

    /// <summary>0 when the children stand side by side, 1 when they stand one below the other.</summary>
    protected abstract int Main { get; }

    /// <summary>The children that take room.</summary>
    protected List<SceneObject> Items
    {
        get
        {
            if (_itemsKnown) return _items;
            _items.Clear();
            foreach (var child in Object.ChildList)
                if (child is { Active: true, Rect: not null } && !IsFree(child)) _items.Add(child);
            _itemsKnown = true;
            return _items;
        }
    }

    bool IsSettled => _settled && Once;

    /// <summary>The layout that this one is a part of.</summary>
    LayoutGroup? Around => Object.Parent?.Get<LayoutGroup>() is { Enabled: true } group && !IsFree(Object) ? group : null;

    protected internal override void OnCreate() => SetStale();

    protected internal override void OnEnable() => SetStale();

    protected internal override void OnHierarchyChanged() => SetStale();

    protected abstract float MeasureChildren(int axis);

    protected abstract void PlaceChildren(int axis, float room);

    internal bool Fits(int axis) => axis == Main ? FitsContent : FitsAcross;

    internal void SetStale()
    {
        if (_placing) return;
        var group = this;
        group.Forget();
        while (group.Around is { _placing: false } around)
        {
            group = around;
            group.Forget();
        }
        Layout.Queue(group);
    }

    void Forget() => (_stale, _itemsKnown, _widthKnown, _heightKnown) = (true, false, false, false);

    /// <summary>Settles this group and all groups that are part of it.</summary>
    internal void Arrange()
    {
        if (Object.Rect == null) return;
        for (var axis = 0; axis < 2; axis++)
        {
            if (Fits(axis)) Object.Rect.Fit(axis, Measure(axis));
            PlaceAll(axis);
        }
    }

    internal float Measure(int axis)
    {
        ref var known = ref axis == 0 ? ref _widthKnown : ref _heightKnown;
        if (known || IsSettled) return _wanted[axis];
        _wanted[axis] = MeasureChildren(axis) + (axis == 0 ? Padding.Across : Padding.Upright);
        known = true;
        return _wanted[axis];
    }

    void PlaceAll(int axis)
    {
        var size = Object.Rect!.Size[axis];
        if (IsSettled || !_stale && size == _placed[axis]) return;
        _placing = true;
        PlaceChildren(axis, size - (axis == 0 ? Padding.Across : Padding.Upright));
        foreach (var child in Items)
            if (child.Get<LayoutGroup>() is { Enabled: true } group) group.PlaceAll(axis);
        _placing = false;
        _placed[axis] = size;
        // Another width can ask for another height.
        _stale = axis == 0;
        if (axis == 0) _heightKnown = false;
        else _settled = Layout.IsFinal && Object.IsActive;
    }

    /// <summary>The distance from the near edge for something that leaves this much room.</summary>
    protected float Indent(int axis, float left) => axis == 0
        ? Padding.Left + left * ((int)Align % 3) / 2
        : Padding.Top + left * ((int)Align / 3) / 2;

    static bool IsFree(SceneObject child) => child.Get<LayoutItem>() is { Free: true };

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        SetStale();
    }
}
