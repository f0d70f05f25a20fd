using System.Globalization;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>A post of the operators.</summary>
public class AnnouncementData
{
    const string TitleMark = "<Title>", More = "<br>. . .";
    const int LongestWord = 15, LongestPreview = 25;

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

    /// <summary>Whole words up to about a line; a first word that is longer than that is cut.</summary>
    public static string Preview(string body)
    {
        var taken = new StringBuilder();
        var word = new StringBuilder();
        for (var i = 0; i < body.Length; i++)
        {
            if (body[i] == ' ')
            {
                if (i > LongestPreview) return taken + More;
                taken.Append(word).Append(' ');
                word.Clear();
            }
            else if (i < LongestWord || taken.Length > 0) word.Append(body[i]);
            else return word + More;
        }
        return taken.Append(word).ToString();
    }
}
