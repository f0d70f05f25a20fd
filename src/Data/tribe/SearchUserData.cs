using System.Globalization;
using Newtonsoft.Json;

namespace Game;

/// <summary>A player who could be invited.</summary>
public class SearchUserData
{
    public string UserId { get; set; } = "";
    public string UserName { get; set; } = "";
    public int BestLevel { get; set; }
    public int IncubatorLevel { get; set; }
    public Skin? Skin { get; set; }

    /// <summary>Players count from 1.</summary>
    [JsonIgnore]
    public string DisplayIncubatorLevel => (IncubatorLevel + 1).ToString(CultureInfo.InvariantCulture);
}
