using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// Reads the tags in a text: colour, size, line break and pictures. Player names arrive unescaped,
/// so whatever is not a known tag is shown as it stands.
/// </summary>
sealed class RichText
{
    const float Smallest = 10, Largest = 300;

    static readonly Dictionary<string, string> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = "FFFFFF", ["black"] = "000000", ["red"] = "FF0000", ["green"] = "008000", ["blue"] = "0000FF",
        ["yellow"] = "FFEB04", ["orange"] = "FFA500", ["purple"] = "800080", ["grey"] = "808080", ["gray"] = "808080",
    };

    readonly List<TextRun> _runs = [];
    readonly Stack<Color> _colors = new();
    readonly Stack<float> _sizes = new();

    /// <summary>Read already, and in no run yet.</summary>
    readonly StringBuilder _plain = new();
    readonly float _size;
    readonly int _weight;

    RichText(float size, int weight) => (_size, _weight) = (size, weight);

    internal static List<TextRun> Read(string text, float size, int weight)
    {
        var reader = new RichText(size, weight);
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '<' && text.IndexOf('>', i) is var close and >= 0 && reader.Apply(text.AsSpan(i + 1, close - i - 1))) i = close;
            else if (text[i] != '\r') reader._plain.Append(text[i]);
        }
        reader.End();
        return reader._runs;
    }

    /// <summary>False when it is no tag.</summary>
    bool Apply(ReadOnlySpan<char> tag)
    {
        var equals = tag.IndexOf('=');
        var name = (equals < 0 ? tag : tag[..equals]).Trim().ToString().ToLowerInvariant();
        var value = equals < 0 ? "" : tag[(equals + 1)..].Trim().Trim("\"'").ToString();
        if (name.StartsWith('#') && equals < 0) (name, value) = ("color", name);
        switch (name)
        {
            case "color" when TryColor(value, out var color):
                End();
                _colors.Push(color);
                return true;
            case "/color":
                End();
                _colors.TryPop(out _);
                return true;
            case "size" when TrySize(value, _size, out var points):
                End();
                _sizes.Push(points);
                return true;
            case "/size":
                End();
                _sizes.TryPop(out _);
                return true;
            case "br" when equals < 0:
                _plain.Append('\n');
                return true;
            case "sprite" or "sprite name" or "sprite index" when value != "":
                End();
                Add(TextRun.PictureRoom, value);
                return true;
            default:
                return false;
        }
    }

    void End()
    {
        if (_plain.Length > 0) Add(_plain.ToString(), null);
        _plain.Clear();
    }

    void Add(string content, string? picture) => _runs.Add(new()
    {
        Text = content, Picture = picture, FontSize = _sizes.Count > 0 ? _sizes.Peek() : _size, FontWeight = _weight,
        Tint = _colors.Count > 0 ? _colors.Peek() : null,
    });

    static bool TryColor(string value, out Color color) =>
        Color.TryParse(Names.GetValueOrDefault(value, value.StartsWith('#') ? value : "no colour"), out color);

    static bool TrySize(string value, float own, out float size)
    {
        var percent = value.EndsWith('%');
        if (!float.TryParse(value.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out size)) return false;
        size = Math.Clamp(percent ? own * size / 100 : size, Smallest, Largest);
        return true;
    }
}
