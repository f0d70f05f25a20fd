namespace Game;

/// <summary>Where the game's servers are.</summary>
public static class Servers
{
    public static string Config { get; set; } = "";
    public static string Announcement { get; set; } = "";
}
