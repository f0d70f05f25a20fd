namespace Engine;

/// <summary>Places what has changed, once a frame before drawing.</summary>
static class Layout
{
    /// <summary>Two layouts that never agree must not hold up the frame.</summary>
    const int MostRounds = 4;

    static readonly List<LayoutGroup> Waiting = [];

    /// <summary>The layout at the end of a frame, when the game has had its say.</summary>
    internal static bool IsFinal { get; private set; }

    internal static void Queue(LayoutGroup group)
    {
        if (group.IsQueued) return;
        group.IsQueued = true;
        Waiting.Add(group);
    }

    internal static void Step()
    {
        IsFinal = true;
        // A list that follows its content makes rows, and these have layouts of their own.
        for (var round = 0; round < MostRounds; round++)
        {
            ArrangeWaiting();
            for (var i = 0; i < ScrollView.Shown.Count; i++) Guard.Run(static view => view.Settle(), ScrollView.Shown[i]);
            if (Waiting.Count == 0) break;
        }
        IsFinal = false;
    }

    static void ArrangeWaiting()
    {
        // Placing a panel can change the size of a layout inside, which then joins the end.
        for (var i = 0; i < Waiting.Count; i++)
        {
            var group = Waiting[i];
            group.IsQueued = false;
            // A hidden one joins again when it is shown.
            if (group.IsEffective) Guard.Run(static g => g.Arrange(), group);
        }
        Waiting.Clear();
    }

    /// <summary>Gives a rectangle its final size now, whatever around it decides that.</summary>
    internal static void Settle(SceneObject thing)
    {
        if (thing.Parent != null) Settle(thing.Parent);
        if (thing.Get<LayoutGroup>() is { Enabled: true } group) group.Arrange();
    }

    internal static void Rebuild(SceneObject top)
    {
        Settle(top);
        foreach (var child in top.Children)
            if (child.Active) RebuildBelow(child);
    }

    static void RebuildBelow(SceneObject thing)
    {
        if (thing.Get<LayoutGroup>() is { Enabled: true } group) group.Arrange();
        foreach (var child in thing.Children)
            if (child.Active) RebuildBelow(child);
    }

    internal static void Reset()
    {
        Waiting.Clear();
        ScrollView.Shown.Clear();
        Canvas.Reset();
        Screen.Reset();
    }
}
