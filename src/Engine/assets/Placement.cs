namespace Engine;

/// <summary>Where a template puts a rectangle: in the one around it, or in the line of a row, column or grid.</summary>
sealed record Placement
{
    /// <summary>One bit for each axis on which it is as long as its content.</summary>
    int _fits;

    Vector2 _min, _max, _pivot, _at, _size = Vector2.Zero, _flexible = Vector2.Zero;
    bool _free;

    /// <summary>Whether a row, column or grid needs to be told something.</summary>
    internal bool SpeaksToLine => _free || _flexible != Vector2.Zero;

    /// <summary>Takes the attributes that speak of the place.</summary>
    /// <param name="attributes">Those of the element.</param>
    /// <param name="own">Its components. Texts and layouts know how much room they want.</param>
    /// <param name="around">Those of the element around it.</param>
    /// <param name="picture">The size of its picture; 0 when there is none or it stretches.</param>
    internal static Placement Take(Dictionary<string, string> attributes, List<Type> own, List<Type> around, Vector2 picture)
    {
        string Take(string name) => attributes.Remove(name, out var value) ? value : "";

        var anchor = Take("anchor");
        var point = Point(anchor);
        var placement = new Placement
        {
            _min = point,
            _max = point,
            _pivot = Take("pivot") is not "" and var pivot ? Point(pivot) : point,
            _free = Take("free") == "true",
        };
        if (Take("at") is not "" and var at) placement._at = new(ValueText.Numbers(at, 2));
        var share = Take("grow") is not "" and var grow ? ValueText.Numbers(grow, 1)[0] : 0;

        var box = Take("box").Split(' ');
        string[] lengths = [Take("width"), Take("height")];
        var inset = Take("inset") is not "" and var margins ? ValueText.Numbers(margins, 4) : null;
        var isInLine = !placement._free && around.Exists(t => t.IsSubclassOf(typeof(LayoutGroup)));
        var isText = own.Exists(t => t == typeof(Label));
        var isLayout = own.Exists(t => t.IsSubclassOf(typeof(LayoutGroup)));
        for (var axis = 0; axis < 2; axis++)
        {
            var length = lengths[axis] != "" ? lengths[axis] : box[Math.Min(axis, box.Length - 1)];
            // A button has a width by its style, yet one that is to grow in its row does.
            if (share > 0 && around.Contains(axis == 0 ? typeof(Row) : typeof(Column))) length = "";
            if (length == "" && inset == null && picture[axis] > 0) placement._size[axis] = picture[axis];
            else if (length == "fit") placement._fits |= 1 << axis;
            else if (!isInLine && length == "" && inset == null && (isText || isLayout) && Names(anchor, axis)) placement._fits |= isLayout ? 1 << axis : 0;
            else placement.SetLength(axis, length, inset?[axis == 0 ? 0 : 3] ?? 0, inset?[axis == 0 ? 2 : 1] ?? 0);
            if (isInLine && (length == "fill" || length == "" && share > 0)) placement._flexible[axis] = Math.Max(1, share);
        }
        return placement;
    }

    /// <summary>
    /// A number is the length. Nothing or "fill" is the parent's, and a negative number the parent's less that much. A row or
    /// column gives what it has.
    /// </summary>
    void SetLength(int axis, string length, float near, float far)
    {
        var number = length is "" or "fill" ? 0 : ValueText.Numbers(length, 1)[0];
        if (number > 0)
        {
            _size[axis] = number;
            return;
        }
        (_min[axis], _max[axis]) = (0, 1);
        _size[axis] = number - near - far;
        _at[axis] += near * (1 - _pivot[axis]) - far * _pivot[axis];
    }

    internal void Apply(SceneObject copy)
    {
        var rect = copy.Rect!;
        rect.AnchorMin = _min;
        rect.AnchorMax = _max;
        rect.Pivot = _pivot;
        rect.SizeDelta = _size;
        rect.AnchoredPosition = _at;
        if (copy.Get<LayoutGroup>() is { } group)
        {
            var along = group is Row ? 0 : 1;
            (group.FitsContent, group.FitsAcross) = ((_fits >> along & 1) == 1, (_fits >> 1 - along & 1) == 1);
        }
        if (!SpeaksToLine) return;
        var item = copy.Get<LayoutItem>()!;
        (item.Free, item.Flexible) = (_free, _flexible);
    }

    /// <summary>Whether an anchor such as "top right" says where to hold on along this axis.</summary>
    static bool Names(string anchor, int axis) =>
        anchor.Contains("center") || anchor != "" && (char.IsDigit(anchor[0]) || Point(anchor)[axis] != 0.5f);

    /// <summary>"top right", "center" or two numbers from 0 to 1.</summary>
    static Vector2 Point(string text)
    {
        if (text != "" && char.IsDigit(text[0])) return new(ValueText.Numbers(text, 2));
        var point = new Vector2(0.5f);
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            switch (word)
            {
                case "left": point.X = 0; break;
                case "right": point.X = 1; break;
                case "top": point.Y = 1; break;
                case "bottom": point.Y = 0; break;
                case "center": break;
                default: throw new FormatException($"\"{word}\" is no place");
            }
        return point;
    }
}
