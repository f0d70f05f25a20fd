namespace Game;

/// <summary>A player who could be invited.</summary>
public class SearchUserData
{
    public string UserId { get; set; } = "";
    public string UserName { get; set; } = "";
    public int BestLevel { get; set; }
    public int IncubatorLevel { get; set; }
    public Skin? Skin { get; set; }
}
