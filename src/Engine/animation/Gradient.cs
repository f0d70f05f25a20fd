/*
 * Blends a colour for a place from stops that the constructor copies and sorts; Parse turns text
 * into such stops, and At finds the two on either side of the place.
 */
namespace Engine;

/// <summary>Colours from 0 to 1, evenly spaced unless told otherwise: "#FFF #F00" or "0 #FFF, 0.8 #F00, 1 #F000".</summary>
public sealed class Gradient
{
    readonly (float At, Color Color)[] _stops;

    public Gradient(params (float At, Color Color)[] stops)
    {
        if (stops.Length == 0) throw new ArgumentException("A gradient needs a colour");
        _stops = [.. stops.OrderBy(s => s.At)];
    }

    public Color At(float t)
    {
        // Ends at the first stop beyond t, so the two blended below never share a place and the
        // division is not by zero. Where stops coincide, the one given last counts.
        var next = 0;
        while (next < _stops.Length && _stops[next].At <= t) next++;
        if (next == 0) return _stops[0].Color;
        if (next == _stops.Length) return _stops[^1].Color;
        var (a, b) = (_stops[next - 1], _stops[next]);
        return Color.Lerp(a.Color, b.Color, (t - a.At) / (b.At - a.At));
    }

    public static Gradient Parse(string text)
    {
        if (!text.Contains(','))
        {
            var colours = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // Three colours get 0, 0.5 and 1; the Max spares a lone colour a division by zero.
            var step = 1f / Math.Max(1, colours.Length - 1);
            return new Gradient([.. colours.Select((c, i) => (i * step, Color.Parse(c)))]);
        }
        return new Gradient([.. text.Split(',').Select(stop =>
        {
            var parts = stop.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            return parts.Length == 2 ? (float.Parse(parts[0], System.Globalization.CultureInfo.InvariantCulture), Color.Parse(parts[1]))
                : throw new FormatException($"'{stop}' is not a place and a colour");
        })]);
    }
}
