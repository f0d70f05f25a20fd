namespace Engine;

/// <summary>A part of the screen with a place of its own in the drawing order. The outermost one fills the screen.</summary>
public sealed class Canvas : Component
{
    static readonly List<Canvas> All = [];

    /// <summary>Greater ones lie above. Counts for the outermost canvas, and for one below it that overrides the sorting.</summary>
    public int Order { get; set; }

    /// <summary>Takes its place among all canvases instead of standing with its siblings.</summary>
    public bool OverridesSorting { get; set; }

    /// <summary>Everything on it is larger by this much, and its edges stay at those of the window.</summary>
    public float Zoom
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Object.LocalScale = new Vector3(value);
            Object.Rect!.SizeChanged();
        }
    } = 1;

    /// <summary>Stands among all canvases by its order and is drawn apart from its siblings.</summary>
    internal bool IsApart => OverridesSorting || Object.Parent?.GetInParent<Canvas>() == null;

    /// <summary>All visible ones that stand apart, from back to front; equal orders as they were created.</summary>
    internal static List<Canvas> InOrder()
    {
        var shown = new List<Canvas>();
        foreach (var canvas in All)
            if (canvas.IsEffective && canvas.IsApart)
            {
                var at = shown.Count;
                while (at > 0 && shown[at - 1].Order > canvas.Order) at--;
                shown.Insert(at, canvas);
            }
        return shown;
    }

    protected internal override void OnCreate()
    {
        if (Object.Rect == null) Object.Add<Rect>();
        Object.Rect!.Forget();
        All.Add(this);
    }

    protected internal override void OnEnable() => LastTap.Change();

    protected internal override void OnDisable() => LastTap.Change();

    protected internal override void OnDestroy() => All.Remove(this);

    internal static void ScreenChanged()
    {
        foreach (var canvas in All)
        {
            canvas.Object.MarkMoved();
            canvas.Object.Rect?.SizeChanged();
        }
    }

    internal static void Reset() => All.Clear();
}
