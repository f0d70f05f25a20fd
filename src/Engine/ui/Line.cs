namespace Engine;

/// <summary>
/// Children in one line. Those with a length keep it; texts and inner layouts without one take what they need, and all others
/// share the rest.
/// </summary>
public abstract class Line : LayoutGroup
{
    protected override float MeasureChildren(int axis)
    {
        float sum = 0, greatest = 0;
        foreach (var child in Items)
        {
            var want = Want(child, axis);
            sum += want;
            greatest = Math.Max(greatest, want);
        }
        return axis == Main ? sum + Spacing * Math.Max(0, Items.Count - 1) : greatest;
    }

    protected override void PlaceChildren(int axis, float room)
    {
        if (axis == Main) PlaceInTurn(axis, room);
        else
            foreach (var child in Items)
            {
                var size = Spans(child, axis) ? room : Want(child, axis);
                child.Rect!.Put(axis, Indent(axis, room - size), size);
            }
    }

    void PlaceInTurn(int axis, float room)
    {
        float shares = 0, texts = 0, shared = 0;
        foreach (var child in Items)
        {
            shares += Share(child, axis);
            if (GivesWay(child)) texts += Want(child, axis);
            if (SharesWidth(child)) shared += Want(child, axis) - Least(child, axis);
        }
        var left = room - MeasureChildren(axis) + shared;
        // Texts give way first, since they can shrink.
        var shrink = left < 0 && texts > 0 ? Math.Max(0, 1 + left / texts) : 1;
        var at = Indent(axis, shares > 0 || shrink < 1 ? Math.Min(0, left + texts) : left);
        foreach (var child in Items)
        {
            var size = SharesWidth(child) ? Least(child, axis) : Want(child, axis);
            if (GivesWay(child)) size *= shrink;
            if (left > 0 && shares > 0) size += left * Share(child, axis) / shares;
            child.Rect!.Put(axis, at, size);
            at += size + Spacing;
        }
    }

    /// <summary>Whether it takes all the room across the line.</summary>
    static bool Spans(SceneObject child, int axis)
    {
        var item = child.Get<LayoutItem>();
        return item?.Flexible[axis] > 0
            || child.Rect!.IsOpen(axis) && !(item?.Preferred[axis] >= 0) && !(child.Get<LayoutGroup>()?.Fits(axis) ?? false);
    }

    static float Share(SceneObject child, int axis)
    {
        var item = child.Get<LayoutItem>();
        if (item?.Flexible[axis] > 0) return item.Flexible[axis];
        return child.Rect!.IsOpen(axis) && !(item?.Preferred[axis] >= 0) && Content(child) == null ? 1 : 0;
    }

    /// <summary>In a row of given width, growing neighbours are as wide as their shares, whatever they hold.</summary>
    bool SharesWidth(SceneObject child) => Main == 0 && !FitsContent && child.Get<LayoutItem>()?.Flexible.X > 0;

    bool GivesWay(SceneObject child) =>
        Main == 0 && !SharesWidth(child) && child.Rect!.IsOpen(0) && Content(child) is not (null or LayoutGroup)
            && !(child.Get<LayoutItem>()?.Preferred.X >= 0);

    static float Want(SceneObject child, int axis)
    {
        var item = child.Get<LayoutItem>();
        float want;
        if (item != null && item.Preferred[axis] >= 0) want = item.Preferred[axis];
        else if (child.Get<LayoutGroup>() is { } group && group.Fits(axis)) want = group.Measure(axis);
        else if (!child.Rect!.IsOpen(axis)) want = child.Rect.Size[axis];
        else if (Content(child) is { } content) want = axis == 0 ? content.PreferredWidth : content.PreferredHeight;
        else want = 0;
        return Math.Max(Least(child, axis), want);
    }

    static float Least(SceneObject child, int axis) => child.Get<LayoutItem>()?.Min[axis] ?? 0;

    static ILayoutSize? Content(SceneObject child) => child.Get<ILayoutSize>();
}

/// <summary>Children side by side, from the left.</summary>
public sealed class Row : Line
{
    protected override int Main => 0;
}

/// <summary>Children one below the other.</summary>
public sealed class Column : Line
{
    protected override int Main => 1;
}
