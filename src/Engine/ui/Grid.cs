namespace Engine;

/// <summary>Children of one size, line by line from the top left.</summary>
public sealed class Grid : LayoutGroup
{
    public Vector2 Cell { get; set => Set(ref field, value); } = new(100);

    /// <summary>Cells to a line; 0 is as many as fit.</summary>
    public int Columns { get; set => Set(ref field, value); }

    /// <summary>Between lines, when it differs from the spacing within them.</summary>
    public float? LineSpacing { get; set => Set(ref field, value); }

    protected override int Main => 1;

    int PerLine => Columns > 0 ? Columns
        : Math.Max(1, (int)((Object.Rect!.Width - Padding.Across + Spacing + 0.01f) / (Cell.X + Spacing)));

    protected override float MeasureChildren(int axis)
    {
        if (Items.Count == 0) return 0;
        return axis == 0
            ? Length(0, Columns > 0 ? Math.Min(Columns, Items.Count) : Items.Count)
            : Length(1, (Items.Count + PerLine - 1) / PerLine);
    }

    protected override void PlaceChildren(int axis, float room)
    {
        if (Items.Count == 0) return;
        var perLine = PerLine;
        var lines = (Items.Count + perLine - 1) / perLine;
        var start = Indent(axis, room - Length(axis, axis == 0 ? Math.Min(perLine, Items.Count) : lines));
        for (var i = 0; i < Items.Count; i++)
            Items[i].Rect!.Put(axis, start + (axis == 0 ? i % perLine : i / perLine) * Step(axis), Cell[axis]);
    }

    float Step(int axis) => Cell[axis] + (axis == 0 ? Spacing : LineSpacing ?? Spacing);

    float Length(int axis, int count) => count * Step(axis) - Step(axis) + Cell[axis];
}
