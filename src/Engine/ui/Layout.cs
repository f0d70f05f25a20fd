namespace Engine;

/// <summary>Places what has changed, once a frame before drawing.</summary>
static class Layout
{
    static readonly List<LayoutGroup> Waiting = [];

    internal static void Queue(LayoutGroup group)
    {
        if (group.IsQueued) return;
        group.IsQueued = true;
        Waiting.Add(group);
    }

    internal static void Step()
    {
        // Placing a panel can change the size of a layout inside, which then joins the end.
        for (var i = 0; i < Waiting.Count; i++)
        {
            var group = Waiting[i];
            group.IsQueued = false;
            // A hidden one joins again when it is shown.
            if (group.IsEffective) Guard.Run(group.Arrange, group);
        }
        Waiting.Clear();
    }

    internal static void Rebuild(SceneObject top)
    {
        if (top.Get<LayoutGroup>() is { Enabled: true } group) group.Arrange();
        foreach (var child in top.Children)
            if (child.Active) Rebuild(child);
    }

    internal static void Reset()
    {
        Waiting.Clear();
        Canvas.Reset();
        Screen.Reset();
    }
}
