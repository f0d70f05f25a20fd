namespace Engine;

/// <summary>The rectangle of something that lies on a canvas, held by anchors in the rectangle around it.</summary>
public sealed class Rect : Component
{
    static readonly Vector2 Half = new(0.5f);

    /// <summary>For each axis, whether it was stretched before a layout pinned it to a corner.</summary>
    (bool X, bool Y) _spread;
    Vector2 _size;
    float _depth;
    bool _sizeKnown;
    bool _silent;

    /// <summary>Lower left anchor, as a share of the rectangle around it.</summary>
    public Vector2 AnchorMin { get; set => Set(ref field, value, true); } = Half;

    /// <summary>Upper right anchor.</summary>
    public Vector2 AnchorMax { get; set => Set(ref field, value, true); } = Half;

    /// <summary>The point of the rectangle that its position speaks of, as a share of its size.</summary>
    public Vector2 Pivot { get; set => Set(ref field, value, false); } = Half;

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition { get; set => Set(ref field, value, false); }

    /// <summary>What the size has beyond the distance of the anchors.</summary>
    public Vector2 SizeDelta
    {
        get;
        set
        {
            // A length that the game gives is one that a layout respects.
            if (!_silent) _spread = (_spread.X && field.X == value.X, _spread.Y && field.Y == value.Y);
            Set(ref field, value, true);
        }
    } = new(100);

    public Vector2 Size
    {
        get
        {
            if (_sizeKnown) return _size;
            // Asked in any case: below a forgotten size nothing may be known, see Forget.
            var area = AreaSize;
            _size = FillsScreen ? Screen.Size : SizeDelta + (AnchorMax - AnchorMin) * area;
            if (Get<Canvas>() is { } canvas) _size /= canvas.Zoom;
            _sizeKnown = true;
            return _size;
        }
        set => SizeDelta = value - (AnchorMax - AnchorMin) * AreaSize;
    }

    public float Width
    {
        get => Size.X;
        set => Size = new Vector2(value, Size.Y);
    }

    public float Height
    {
        get => Size.Y;
        set => Size = new Vector2(Size.X, value);
    }

    /// <summary>The lower left corner, seen from the pivot.</summary>
    public Vector2 Min => -Pivot * Size;

    /// <summary>The upper right corner, seen from the pivot.</summary>
    public Vector2 Max => (Vector2.One - Pivot) * Size;

    public Vector3 LocalPosition
    {
        get => new(FillsScreen ? Pivot * Screen.Size : AnchorPoint + AnchoredPosition, _depth);
        set
        {
            _depth = value.Z;
            AnchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint;
        }
    }

    Rect? Area => Object.Parent?.Rect;

    Vector2 AreaSize => Area?.Size ?? Vector2.Zero;

    Vector2 AnchorPoint => Area is { } area
        ? area.Size * (AnchorMin + (AnchorMax - AnchorMin) * Pivot - area.Pivot)
        : Vector2.Zero;

    bool FillsScreen => Area == null && Get<Canvas>() != null;

    /// <summary>Whether a point of the screen lies inside.</summary>
    public bool Contains(Vector2 screen) => Contains(screen, default);

    internal bool Contains(Vector2 screen, Padding around)
    {
        // What has shrunk to nothing is nowhere.
        if (Object.WorldMatrix.GetDeterminant() == 0) return false;
        var point = ToLocal(screen);
        var (min, max) = (Min, Max);
        return point.X >= min.X - around.Left && point.X < max.X + around.Right
            && point.Y >= min.Y - around.Bottom && point.Y < max.Y + around.Top;
    }

    /// <summary>A point of the screen as seen from the pivot.</summary>
    public Vector2 ToLocal(Vector2 screen)
    {
        var local = Object.ToLocal(new Vector3(screen, Object.Position.Z));
        return new Vector2(local.X, local.Y);
    }

    /// <summary>Lays out everything inside at once, so that heights and positions can be read.</summary>
    public void Rebuild() => Layout.Rebuild(Object);

    /// <summary>Tells the layout around it that its content wants another size.</summary>
    public void ContentChanged() => Object.Parent?.Get<LayoutGroup>()?.SetStale();

    /// <summary>Without a length of its own: a layout decides, by the content or the room.</summary>
    internal bool IsOpen(int axis) => AnchorMin[axis] != AnchorMax[axis] || (axis == 0 ? _spread.X : _spread.Y);

    /// <summary>Puts one side at a distance from the upper left corner around it, as rows and columns do.</summary>
    internal void Put(int axis, float offset, float size)
    {
        var old = Size[axis];
        var corner = axis == 0 ? 0 : 1;
        var position = axis == 0 ? offset + Pivot.X * size : -offset - (1 - Pivot.Y) * size;
        if (AnchorMin[axis] == corner && AnchorMax[axis] == corner && SizeDelta[axis] == size && AnchoredPosition[axis] == position) return;
        if (axis == 0) _spread.X = IsOpen(0);
        else _spread.Y = IsOpen(1);
        _silent = true;
        AnchorMin = AnchorMin.WithElement(axis, corner);
        AnchorMax = AnchorMax.WithElement(axis, corner);
        SizeDelta = SizeDelta.WithElement(axis, size);
        AnchoredPosition = AnchoredPosition.WithElement(axis, position);
        _silent = false;
        if (old != size) TellSize(true);
    }

    /// <summary>Takes the size of its content.</summary>
    internal void Fit(int axis, float size)
    {
        if (Size[axis] == size) return;
        _silent = true;
        Size = Size.WithElement(axis, size);
        _silent = false;
        ContentChanged();
        TellSize(true);
    }

    void Set(ref Vector2 field, Vector2 value, bool resizes)
    {
        if (field == value) return;
        field = value;
        Object.MarkMoved();
        if (!resizes) return;
        if (_silent) Forget();
        else SizeChanged();
    }

    protected internal override void OnCreate()
    {
        Object.MarkMoved();
        foreach (var child in Object.Children) child.Rect?.Forget();
    }

    /// <summary>Works its size out anew, and that of all that stretch with it.</summary>
    internal void Forget()
    {
        if (!_sizeKnown) return;
        _sizeKnown = false;
        foreach (var child in Object.ChildList)
            if (child.Rect is { } rect && rect.AnchorMin != rect.AnchorMax) rect.Forget();
    }

    internal void SizeChanged()
    {
        Forget();
        ContentChanged();
        TellSize(false);
    }

    /// <summary>Tells this object and all that stretch with it.</summary>
    void TellSize(bool byLayout)
    {
        Object.TellSize(byLayout);
        for (var i = 0; i < Object.ChildCount; i++)
            if (Object.ChildList[i].Rect is { } rect && rect.AnchorMin != rect.AnchorMax) rect.TellSize(false);
    }
}
