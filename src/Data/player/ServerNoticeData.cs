namespace Game;

/// <summary>A word from the server, with things attached.</summary>
public class ServerNoticeData
{
    public int Id { get; set; }
    public Item[] Items { get; set; } = [];
    public string Text { get; set; } = "";
}
