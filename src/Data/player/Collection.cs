namespace Game;

/// <summary>The book of looks found so far.</summary>
public class Collection
{
    public int TotalCount { get; set; }
}
