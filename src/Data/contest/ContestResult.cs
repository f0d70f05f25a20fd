namespace Game;

/// <summary>How the last contest ended.</summary>
public class ContestResult
{
    public int Id { get; set; }
    public List<EntryInfo> Winners { get; set; } = [];
}
