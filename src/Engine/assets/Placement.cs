namespace Engine;

/// <summary>Where a template puts a rectangle in the one around it.</summary>
sealed class Placement
{
    Vector2 _min, _max, _pivot, _at, _size = Vector2.Zero;

    /// <summary>Takes the attributes that speak of the place.</summary>
    internal static Placement Take(Dictionary<string, string> attributes)
    {
        var anchor = Point(Taken("anchor", "center"));
        var placement = new Placement { _min = anchor, _max = anchor, _pivot = Point(Taken("pivot", Taken("anchor", "center"))) };
        attributes.Remove("anchor");
        attributes.Remove("pivot");
        placement._at = new(ValueText.Numbers(Taken("at", "0 0"), 2));
        attributes.Remove("at");

        var inset = attributes.Remove("inset", out var sides) ? ValueText.Numbers(sides, 4) : null;
        placement.SetSide(0, Taken("width", ""), inset?[0], inset?[2]);
        placement.SetSide(1, Taken("height", ""), inset?[3], inset?[1]);
        attributes.Remove("width");
        attributes.Remove("height");
        return placement;

        string Taken(string name, string otherwise) => attributes.GetValueOrDefault(name, otherwise);
    }

    /// <summary>A plain number is the length; "fill" is the parent's, and a negative number is the parent's less that much.</summary>
    void SetSide(int axis, string length, float? near, float? far)
    {
        if (length != "" && length != "fill" && ValueText.Numbers(length, 1)[0] is >= 0 and var own)
        {
            _size[axis] = own;
            return;
        }
        (_min[axis], _max[axis]) = (0, 1);
        if (length is not ("" or "fill")) _size[axis] = ValueText.Numbers(length, 1)[0];
        if (near is not { } before || far is not { } behind) return;
        _size[axis] -= before + behind;
        _at[axis] += before * (1 - _pivot[axis]) - behind * _pivot[axis];
    }

    internal void Apply(Rect rect)
    {
        rect.AnchorMin = _min;
        rect.AnchorMax = _max;
        rect.Pivot = _pivot;
        rect.SizeDelta = _size;
        rect.AnchoredPosition = _at;
    }

    /// <summary>"top right", "center" or two numbers from 0 to 1.</summary>
    static Vector2 Point(string text)
    {
        if (char.IsDigit(text[0])) return (Vector2)ValueText.Read(typeof(Vector2), text)!;
        var point = new Vector2(0.5f);
        foreach (var word in text.Split(' '))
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
