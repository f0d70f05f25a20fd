namespace Engine;

/// <summary>Children in one line.</summary>
public abstract class Line : LayoutGroup
{
    protected override float MeasureChildren(int axis)
    {
        float sum = 0, greatest = 0;
        var count = 0;
        foreach (var child in Items)
        {
            var want = Want(child, axis);
            sum += want;
            greatest = Math.Max(greatest, want);
            count++;
        }
        return axis == Main ? sum + Spacing * Math.Max(0, count - 1) : greatest;
    }

    protected override void PlaceChildren(int axis, float room)
    {
        if (axis == Main) PlaceInTurn(axis, room);
        else
            foreach (var child in Items)
            {
                var size = Fills(child, axis) ? room : Want(child, axis);
                child.Rect!.Put(axis, Indent(axis, room - size), size);
            }
    }

    void PlaceInTurn(int axis, float room)
    {
        float shares = 0, texts = 0;
        foreach (var child in Items)
        {
            shares += Share(child, axis);
            if (GivesWay(child)) texts += Want(child, axis);
        }
        var left = room - MeasureChildren(axis);
        // Texts give way first, since they can wrap or shrink.
        var shrink = left < 0 && texts > 0 ? Math.Max(0, 1 + left / texts) : 1;
        var at = Indent(axis, shares > 0 || shrink < 1 ? Math.Min(0, left + texts) : left);
        foreach (var child in Items)
        {
            var size = Want(child, axis);
            if (GivesWay(child)) size *= shrink;
            if (left > 0 && shares > 0) size += left * Share(child, axis) / shares;
            child.Rect!.Put(axis, at, size);
            at += size + Spacing;
        }
    }

    /// <summary>Across the line, texts and rows take all the room, so that their own alignment counts.</summary>
    bool Fills(SceneObject child, int axis)
    {
        if (child.Get<LayoutItem>() is { } item)
        {
            if (item.Flexible[axis] > 0) return true;
            if (item.Preferred[axis] >= 0) return false;
        }
        return child.Get<LayoutGroup>() is { } group ? !group.Fits(axis) : axis == 0 && Text(child) != null;
    }

    static float Share(SceneObject child, int axis) => child.Get<LayoutItem>()?.Flexible[axis] ?? 0;

    bool GivesWay(SceneObject child) => Main == 0 && Text(child) != null && !(child.Get<LayoutItem>()?.Preferred.X >= 0);

    static float Want(SceneObject child, int axis)
    {
        var item = child.Get<LayoutItem>();
        if (item != null && item.Preferred[axis] >= 0) return Math.Max(item.Min[axis], item.Preferred[axis]);
        var want = child.Get<LayoutGroup>() is { } group && group.Fits(axis) ? group.Measure(axis)
            : Text(child) is { } text ? axis == 0 ? text.PreferredWidth : text.PreferredHeight
            : item?.Flexible[axis] > 0 ? 0
            : child.Rect!.Size[axis];
        return Math.Max(item?.Min[axis] ?? 0, want);
    }

    /// <summary>Beside a picture, a text is only its caption and the size is the picture's.</summary>
    static ILayoutSize? Text(SceneObject child) =>
        child.Get<ILayoutSize>() is { } content and not LayoutGroup && child.Get<Image>() == null ? content : null;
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
