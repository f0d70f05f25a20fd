using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Finds sprites among the files. The first element of an SVG may say more of it: data-border (sides that do not
/// stretch: all, or left top right bottom), data-overhang (sides that reach beyond the rectangle, such as a shadow),
/// data-pivot (0 to 1 from the lower left) and data-ppu (pixels per world unit).
/// </summary>
static partial class SpriteFiles
{
    internal static void Register() => Assets.Register<Sprite>("art theme", "svg png", Load);

    static Sprite? Load(AssetFile file)
    {
        if (file.Extension == "png") return new Sprite(file.Name, SKImage.FromEncodedData(file.Path) ?? throw new InvalidDataException("is no picture"));
        var head = Head(file.Path);
        Padding Sides(string name) => Said(name) is { } sides ? (Padding)ValueText.Read(typeof(Padding), sides)! : default;
        string? Said(string name) => Data().Matches(head).FirstOrDefault(m => m.Groups[1].Value == name)?.Groups[2].Value;
        return new Sprite(file.Name, file.Relative, Sprite.SizeOf(file.Relative, head + "</svg>"), () => File.ReadAllText(file.Path))
        {
            Border = Sides("border"),
            Overhang = Sides("overhang"),
            Pivot = Said("pivot") is { } pivot ? new(ValueText.Numbers(pivot, 2)) : new(0.5f),
            PixelsPerUnit = Said("ppu") is { } pixels ? float.Parse(pixels, CultureInfo.InvariantCulture) : 100,
        };
    }

    /// <summary>The first element is enough to know the size, and there are thousands of files.</summary>
    static string Head(string path)
    {
        using var reader = new StreamReader(path);
        var head = new System.Text.StringBuilder();
        while (reader.ReadLine() is { } line)
        {
            head.AppendLine(line);
            if (line.Contains("<svg", StringComparison.Ordinal) || head.ToString().Contains("<svg", StringComparison.Ordinal))
                if (line.Contains('>')) break;
        }
        return head.ToString();
    }

    [GeneratedRegex("data-(\\w+)=\"([^\"]*)\"")]
    private static partial Regex Data();
}
