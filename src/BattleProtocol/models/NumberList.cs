using System.Globalization;
using System.Text;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>Numbers as text that fits into a report: joined by commas, in Base64.</summary>
static class NumberList
{
    public static string Write(params ReadOnlySpan<int> numbers)
    {
        var texts = new string[numbers.Length];
        for (var i = 0; i < texts.Length; i++) texts[i] = numbers[i].ToString(CultureInfo.InvariantCulture);
        return Convert.ToBase64String(Encoding.UTF8.GetBytes(string.Join(',', texts)));
    }

    public static int[] Read(string base64, int count)
    {
        var texts = Encoding.UTF8.GetString(Convert.FromBase64String(base64)).Split(',');
        if (texts.Length != count) throw new ArgumentException("Base64 string is invalid.");
        return [.. texts.Select(text => int.Parse(text, CultureInfo.InvariantCulture))];
    }
}
