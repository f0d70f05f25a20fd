namespace Engine;

/// <summary>
/// Content that knows how much room it wants. Rows and columns ask before they place it; <see cref="Rect.ContentChanged"/> makes
/// them ask again.
/// </summary>
public interface ILayoutSize
{
    float PreferredWidth { get; }

    /// <summary>At its present width.</summary>
    float PreferredHeight { get; }
}
