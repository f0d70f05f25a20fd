using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// Reads the tags in a text: colour, size, line break and pictures. Player names arrive unescaped,
/// so whatever is not a known tag is shown as it stands.
/// </summary>
static class RichText
{
    const float Smallest = 10, Largest = 300;

    static readonly Dictionary<string, string> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = "FFFFFF", ["black"] = "000000", ["red"] = "FF0000", ["green"] = "008000", ["blue"] = "0000FF",
        ["yellow"] = "FFEB04", ["orange"] = "FFA500", ["purple"] = "800080", ["grey"] = "808080", ["gray"] = "808080",
    };

    internal static List<TextRun> Read(string text, float size, int weight)
    {
        var runs = new List<TextRun>();
        var colors = new Stack<Color>();
        var sizes = new Stack<float>();
        var plain = new StringBuilder();

        void End()
        {
            if (plain.Length == 0) return;
            runs.Add(Run(plain.ToString(), null));
            plain.Clear();
        }

        TextRun Run(string content, string? picture) => new()
        {
            Text = content, Picture = picture, FontSize = sizes.Count > 0 ? sizes.Peek() : size, FontWeight = weight,
            Tint = colors.Count > 0 ? colors.Peek() : null,
        };

        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] != '<' || text.IndexOf('>', i) is var close && close < 0)
            {
                if (text[i] != '\r') plain.Append(text[i]);
                continue;
            }
            var tag = text.AsSpan(i + 1, close - i - 1);
            var equals = tag.IndexOf('=');
            var name = (equals < 0 ? tag : tag[..equals]).Trim().ToString().ToLowerInvariant();
            var value = equals < 0 ? "" : tag[(equals + 1)..].Trim().Trim("\"'").ToString();
            if (name.StartsWith('#') && equals < 0) (name, value) = ("color", name);

            switch (name)
            {
                case "color" when TryColor(value, out var color):
                    End();
                    colors.Push(color);
                    break;
                case "/color":
                    End();
                    colors.TryPop(out _);
                    break;
                case "size" when TrySize(value, size, out var points):
                    End();
                    sizes.Push(points);
                    break;
                case "/size":
                    End();
                    sizes.TryPop(out _);
                    break;
                case "br" when equals < 0:
                    plain.Append('\n');
                    break;
                case "sprite" or "sprite name" or "sprite index" when value != "":
                    End();
                    runs.Add(Run(TextRun.PictureRoom, value));
                    break;
                default:
                    plain.Append('<');
                    continue;
            }
            i = close;
        }
        End();
        return runs;
    }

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
