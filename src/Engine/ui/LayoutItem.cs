namespace Engine;

/// <summary>What one child asks of the row, column or grid that it stands in.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>Takes no room and keeps its own place.</summary>
    public bool Free { get; set; }

    public Vector2 Min { get; set; }

    /// <summary>A negative number leaves the size to the content.</summary>
    public Vector2 Preferred { get; set; } = new(-1);

    /// <summary>Its share of the room that is left over.</summary>
    public Vector2 Flexible { get; set; }
}
