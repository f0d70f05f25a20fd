using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>A post of the operators.</summary>
public partial class AnnouncementData
{
    const string TitleMark = "<Title>", More = " …";
    const int LongestUnspaced = 44, LongestPreview = 84;

    public int Id { get; set; }
    public DateTimeOffset PostDate { get; set; }
    public DateTimeOffset ValidDate { get; set; }
    public List<Item>? Rewards { get; set; }
    public string? ContentTitle { get; set; }

    /// <summary>The first words, for the list.</summary>
    public string? ContentShortInfo { get; set; }

    public string? ContentFullInfo { get; set; }

    public static AnnouncementData Read(JObject post)
    {
        var data = new AnnouncementData();
        if (post["ID"] is { } id) data.Id = (int)id;
        if (post["Post Date"] is { } posted) data.PostDate = Date(posted);
        if (post["Valid Date"] is { } valid) data.ValidDate = Date(valid);
        if (post["Rewards"] is JArray rewards)
            data.Rewards = [.. rewards.Select(r => new Item((Define.ItemType)(int)r["Type"]!, (int)r["Amount"]!))];
        if (((string?)post["Content"])?.Split(TitleMark, 2) is [var title, var body])
            (data.ContentTitle, data.ContentShortInfo, data.ContentFullInfo) = (Texts.Adopt(title), Texts.Adopt(Preview(body)), Texts.Adopt(body));
        return data;
    }

    static DateTimeOffset Date(JToken text) => DateTimeOffset.Parse((string)text!, CultureInfo.InvariantCulture);

    /// <summary>Whole words for two lines. Where none are set apart, it is cut anywhere.</summary>
    public static string Preview(string body)
    {
        var text = Marks().Replace(body, " ").Trim();
        var longest = text.Contains(' ') ? LongestPreview : LongestUnspaced;
        if (text.Length <= longest) return text;
        var end = text.LastIndexOf(' ', longest);
        return text[..(end > 0 ? end : longest)] + More;
    }

    [GeneratedRegex(@"(<[^>]*>|\s)+")]
    private static partial Regex Marks();
}
