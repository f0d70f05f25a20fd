namespace Game;

/// <summary>A creature in the contest.</summary>
public class EntryInfo
{
    public int ContestId { get; set; }
    public string UserId { get; set; } = "";
    public string UserName { get; set; } = "";
    public Skin Skin { get; set; } = new();

    /// <summary>In the end.</summary>
    public int Rank { get; set; }

    // By round; the fifth is the final.
    public int Votes_1 { get; set; }
    public int Votes_2 { get; set; }
    public int Votes_3 { get; set; }
    public int Votes_4 { get; set; }
    public int Votes_5 { get; set; }

    /// <summary>The last round that it reached.</summary>
    public int Round { get; set; }
    public DateTimeOffset TimeStamp { get; set; }

    public int GetVote(ContestState round) => round switch
    {
        ContestState.FirstRound => Votes_1,
        ContestState.SecondRound => Votes_2,
        ContestState.ThirdRound => Votes_3,
        ContestState.FourthRound => Votes_4,
        ContestState.FinalRound => Votes_5,
        _ => 0,
    };

    /// <param name="round">1 to 5.</param>
    public void AddVotes(int round, int votes)
    {
        if (round == 1) Votes_1 += votes;
        else if (round == 2) Votes_2 += votes;
        else if (round == 3) Votes_3 += votes;
        else if (round == 4) Votes_4 += votes;
        else Votes_5 += votes;
    }
}
