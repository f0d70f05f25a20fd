using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>What a clip can move on a bone.</summary>
enum Lever { X, Y, Turn, ScaleX, ScaleY, Bend, Alpha }

/// <summary>One movement: lines for the levers of the bones, pictures, and events on the way.</summary>
sealed class Clip(string name, double seconds, bool loops)
{
    internal string Name => name;

    internal double Seconds => seconds;

    internal bool Loops => loops;

    /// <summary>In the order in which they come.</summary>
    internal (double At, string Call)[] Events { get; set; } = [];

    internal List<(int Bone, Lever Lever, Curve Curve)> Curves { get; } = [];

    internal List<(int Bone, Steps<string> Sprites)> Sprites { get; } = [];

    internal List<(int Bone, Steps<bool> Shown)> Shown { get; } = [];

    internal List<(int Bone, Gradient Colors)> Colors { get; } = [];

    /// <summary>A single number holds all the time. The end of a loop leads into its beginning, so its line goes on at both sides.</summary>
    internal Curve Line(string text, float unit)
    {
        if (!text.Contains(',')) return new Curve(new Vector2(0, float.Parse(text, CultureInfo.InvariantCulture) / unit));
        var points = Curve.ParsePoints(text).Select(p => p with { Y = p.Y / unit }).ToList();
        if (loops)
        {
            var (second, last, length) = (points[1], points[^2], new Vector2((float)seconds, 0));
            points.Insert(0, last - length);
            points.Add(second + length);
        }
        return new Curve([.. points]);
    }
}

/// <summary>
/// Values that hold until the next one comes: "0 face-open, 4.6 face-blink". A row of numbered ones, "flame-0..14", is spread
/// evenly.
/// </summary>
sealed partial class Steps<T>
{
    readonly (float At, T Value)[] _steps;

    internal Steps(string text, double seconds, Func<string, T> read) => _steps = Row().Match(text) is { Success: true } row
        ? Spread(row.Groups[1].Value, int.Parse(row.Groups[2].Value), int.Parse(row.Groups[3].Value), (float)seconds, read)
        : [.. text.Split(',', StringSplitOptions.TrimEntries).Select(step =>
        {
            var parts = step.Split(' ', 2);
            return parts.Length == 1 ? (0, read(step)) : (float.Parse(parts[0], CultureInfo.InvariantCulture), read(parts[1]));
        })];

    static (float, T)[] Spread(string name, int first, int last, float seconds, Func<string, T> read) =>
        [.. Enumerable.Range(0, last - first + 1).Select(i => (i * seconds / (last - first + 1), read($"{name}{first + i}")))];

    [GeneratedRegex(@"^(.*?)(\d+)\.\.(\d+)$")]
    private static partial Regex Row();

    internal T At(double time)
    {
        var i = _steps.Length - 1;
        while (i > 0 && _steps[i].At > time) i--;
        return _steps[i].Value;
    }
}
