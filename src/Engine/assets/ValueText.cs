using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>Reads a value of any type that a template can write as text.</summary>
static class ValueText
{
    static readonly CultureInfo Plain = CultureInfo.InvariantCulture;

    internal static object? Read(Type type, string text)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text;
        if (type == typeof(bool)) return bool.Parse(text);
        if (type.IsEnum) return Enum.Parse(type, text.Replace(" ", ""), ignoreCase: true);
        if (type == typeof(Color)) return ReadColor(text);
        if (type == typeof(Vector2)) return new Vector2(Numbers(text, 2));
        if (type == typeof(Vector3)) return new Vector3(Numbers(text, 3));
        if (type == typeof(Padding)) return Numbers(text, 4) is [var left, var top, var right, var bottom] ? new Padding(left, top, right, bottom) : null;
        if (type.IsPrimitive) return Convert.ChangeType(text, type, Plain);
        if (type.GetMethod("Parse", BindingFlags.Static | BindingFlags.Public, [typeof(string)]) is { } parse)
            return parse.Invoke(null, [text]);
        return Assets.Find(type, text);
    }

    /// <summary>One number stands for all, two for the sides across and upright.</summary>
    internal static float[] Numbers(string text, int count)
    {
        var given = text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(t => float.Parse(t, Plain)).ToArray();
        if (given.Length == count) return given;
        if (given.Length == 1) return count == 3 ? [given[0], given[0], given[0]] : Enumerable.Repeat(given[0], count).ToArray();
        if (given.Length == 2) return count == 3 ? [given[0], given[1], 0] : [given[0], given[1], given[0], given[1]];
        throw new FormatException($"{count} numbers expected");
    }

    /// <summary>A colour of the theme or its hexadecimal number, and how solid it is: "night 66%".</summary>
    static Color ReadColor(string text)
    {
        var parts = text.Split(' ');
        if (!Theme.TryColor(parts[0], out var color)) color = Color.Parse(parts[0]);
        return parts.Length == 1 ? color : color.WithAlpha(float.Parse(parts[1].TrimEnd('%'), Plain) / 100);
    }
}
