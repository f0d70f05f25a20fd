namespace Game;

/// <summary>What the player has done since the beginning.</summary>
public class Record
{
    public int MutationCount { get; set; }
    public int NestMaxLevel { get; set; }
    public int BestLevel { get; set; }
    public Dictionary<string, int> UseItems { get; set; } = [];
    public long UseFood { get; set; }
}
