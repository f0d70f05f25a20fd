namespace Server;

/// <summary>What a player has done in the contest of one week.</summary>
public class ContestNote
{
    public int Id { get; set; }

    /// <summary>By round, without the final.</summary>
    public int[] Votes { get; set; } = new int[ContestWeek.FinalRound - 1];

    /// <summary>The choice in the final.</summary>
    public string Pick { get; set; } = "";
    public bool IsPaid { get; set; }
    public bool HasSeenResult { get; set; }
}
