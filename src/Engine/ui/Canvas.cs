namespace Engine;

/// <summary>A part of the screen with a place of its own in the drawing order. The outermost one fills the screen.</summary>
public sealed class Canvas : Component
{
    internal static readonly List<Canvas> All = [];

    /// <summary>Greater ones lie above. Counts for the outermost canvas, and for one below it that overrides the sorting.</summary>
    public int Order { get; set; }

    /// <summary>Takes its place among all canvases instead of standing with its siblings.</summary>
    public bool OverridesSorting { get; set; }

    protected internal override void OnCreate()
    {
        if (Object.Rect == null) Object.Add<Rect>();
        All.Add(this);
    }

    protected internal override void OnDestroy() => All.Remove(this);

    internal static void ScreenChanged()
    {
        foreach (var canvas in All) canvas.Object.Rect?.SizeChanged();
    }

    internal static void Reset() => All.Clear();
}
