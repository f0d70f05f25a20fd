using System.Globalization;

namespace Engine;

/// <summary>A smooth line through points: "0,0 0.3,1.2 1,1".</summary>
public sealed class Curve
{
    readonly Vector2[] _points;
    readonly float[] _slopes;

    public Curve(params Vector2[] points)
    {
        if (points.Length == 0) throw new ArgumentException("A curve needs a point");
        _points = [.. points.OrderBy(p => p.X)];
        _slopes = [.. _points.Select((_, i) => Slope(i))];
    }

    /// <summary>Between the directions to both neighbours, and flat at a top or bottom: so the line never passes beyond a point.</summary>
    float Slope(int i)
    {
        if (_points.Length == 1) return 0;
        if (i == 0) return Secant(1);
        if (i == _points.Length - 1) return Secant(i);
        var (before, after) = (Secant(i), Secant(i + 1));
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }

    float Secant(int i)
    {
        var way = _points[i] - _points[i - 1];
        return way.X > 0 ? way.Y / way.X : 0;
    }

    public float At(float x)
    {
        if (x <= _points[0].X) return _points[0].Y;
        if (x >= _points[^1].X) return _points[^1].Y;
        var next = 1;
        while (_points[next].X <= x) next++;
        var (a, b) = (_points[next - 1], _points[next]);
        var width = b.X - a.X;
        var t = (x - a.X) / width;
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * a.Y + (t3 - 2 * t2 + t) * width * _slopes[next - 1]
            + (3 * t2 - 2 * t3) * b.Y + (t3 - t2) * width * _slopes[next];
    }

    public static Curve Parse(string text) => new(ParsePoints(text));

    internal static Vector2[] ParsePoints(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(point =>
    {
        var parts = point.Split(',');
        return parts.Length == 2
            ? new Vector2(float.Parse(parts[0], CultureInfo.InvariantCulture), float.Parse(parts[1], CultureInfo.InvariantCulture))
            : throw new FormatException($"'{point}' is not a point");
    })];
}
