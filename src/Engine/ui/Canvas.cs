namespace Engine;

/// <summary>A part of the screen with a place of its own in the drawing order. The outermost one fills the screen.</summary>
public sealed class Canvas : Component
{
    static readonly List<Canvas> All = [];

    /// <summary>Greater ones lie above. Counts for the outermost canvas, and for one below it that overrides the sorting.</summary>
    public int Order { get; set; }

    /// <summary>Takes its place among all canvases instead of standing with its siblings.</summary>
    public bool OverridesSorting
    {
        get;
        set
        {
            if (value && !field) Since = Time.RealNow;
            field = value;
        }
    }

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

    /// <summary>When it came up in front of what was there, in seconds of real time.</summary>
    internal double Since { get; private set; }

    /// <summary>Stands among all canvases by its order and is drawn apart from its siblings.</summary>
    internal bool IsApart => OverridesSorting || Object.Parent?.GetInParent<Canvas>() == null;

    /// <summary>The one that stands apart on which a thing lies. None in the world.</summary>
    internal static Canvas? Under(SceneObject? thing)
    {
        var canvas = thing?.GetInParent<Canvas>();
        while (canvas is { IsApart: false }) canvas = canvas.Object.Parent!.GetInParent<Canvas>();
        return canvas;
    }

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
        Since = Time.RealNow;
    }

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
