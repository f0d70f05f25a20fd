namespace Engine;

/// <summary>A point of a rectangle where things gather.</summary>
public enum Place { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

/// <summary>Owns the places of its active children.</summary>
public abstract class LayoutGroup : Component, ILayoutSize
{
    /// <summary>Between neighbours; a negative number lets them overlap.</summary>
    public float Spacing { get; set; }

    public Padding Padding { get; set; }

    public Place Align { get; set; }

    /// <summary>Places its children when it is first shown and then lets them be.</summary>
    public bool Once { get; set; }

    /// <summary>Is as long as its content.</summary>
    public bool FitsContent { get; set; }

    public float PreferredWidth => 0;

    public float PreferredHeight => 0;
}

/// <summary>Children side by side, from the left.</summary>
public sealed class Row : LayoutGroup;

/// <summary>Children one below the other.</summary>
public sealed class Column : LayoutGroup;

/// <summary>Children of one size, line by line.</summary>
public sealed class Grid : LayoutGroup
{
    public Vector2 Cell { get; set; } = new(100);

    /// <summary>Cells to a line; 0 is as many as fit.</summary>
    public int Columns { get; set; }

    /// <summary>Between lines, when it differs from the spacing within them.</summary>
    public float? LineSpacing { get; set; }
}
