namespace Engine;

/// <summary>Content that knows how much room it wants. A row, a column or a grid asks before it places it.</summary>
public interface ILayoutSize
{
    float PreferredWidth { get; }

    /// <summary>At its present width.</summary>
    float PreferredHeight { get; }
}
