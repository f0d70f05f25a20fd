namespace Engine;

/// <summary>The rectangle of something that lies on a canvas, held by anchors in the rectangle around it.</summary>
public sealed class Rect : Component
{
    static readonly Vector2 Half = new(0.5f);

    Canvas? _canvas;
    float _depth;

    /// <summary>Lower left anchor, as a share of the parent's rectangle.</summary>
    public Vector2 AnchorMin { get; set => Change(ref field, value, true); } = Half;

    /// <summary>Upper right anchor.</summary>
    public Vector2 AnchorMax { get; set => Change(ref field, value, true); } = Half;

    /// <summary>The point of the rectangle that its position speaks of, as a share of its size.</summary>
    public Vector2 Pivot { get; set => Change(ref field, value, false); } = Half;

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition { get; set => Change(ref field, value, false); }

    /// <summary>What the size has beyond the distance of the anchors.</summary>
    public Vector2 SizeDelta { get; set => Change(ref field, value, true); } = new(100);

    public Vector2 Size
    {
        get => FillsScreen ? Screen.Size : SizeDelta + (AnchorMax - AnchorMin) * ParentSize;
        set => SizeDelta = value - (AnchorMax - AnchorMin) * ParentSize;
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

    internal Rect? Parent => Object.Parent?.Rect;

    Vector2 ParentSize => Parent?.Size ?? Vector2.Zero;

    Vector2 AnchorPoint => Parent is { } parent
        ? parent.Size * (AnchorMin + (AnchorMax - AnchorMin) * Pivot - parent.Pivot)
        : Vector2.Zero;

    bool FillsScreen => _canvas is { IsAlive: true } && Parent == null;

    /// <summary>Whether a point of the screen lies inside.</summary>
    public bool Contains(Vector2 screen)
    {
        var local = Object.ToLocal(new Vector3(screen, Object.Position.Z));
        var (min, max) = (Min, Max);
        return local.X >= min.X && local.X < max.X && local.Y >= min.Y && local.Y < max.Y;
    }

    /// <summary>Lays out everything inside at once, so that heights and positions can be read.</summary>
    public void Rebuild() => Layout.Rebuild(this);

    internal void SizeChanged()
    {
        _canvas = Get<Canvas>();
        Object.MarkMoved();
    }

    void Change(ref Vector2 field, Vector2 value, bool resizes)
    {
        if (field == value) return;
        field = value;
        if (Object == null) return;
        if (resizes) SizeChanged();
        else Object.MarkMoved();
    }
}
