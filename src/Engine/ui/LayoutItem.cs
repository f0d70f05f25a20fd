namespace Engine;

/// <summary>What one child asks of the row, column or grid that it stands in.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>Takes no room and keeps its own place.</summary>
    public bool Free { get; set => Set(ref field, value); }

    public Vector2 Min { get; set => Set(ref field, value); }

    /// <summary>Wins over the rectangle's own size, unless it is negative.</summary>
    public Vector2 Preferred { get; set => Set(ref field, value); } = new(-1);

    /// <summary>Its share of the room that is left over. Across the line, any share fills it.</summary>
    public Vector2 Flexible { get; set => Set(ref field, value); }

    protected internal override void OnCreate() => Object.Rect?.ContentChanged();

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Object.Rect?.ContentChanged();
    }
}
