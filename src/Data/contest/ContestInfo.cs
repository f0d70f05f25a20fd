using Newtonsoft.Json;

namespace Game;

public enum ContestState
{
    None, Application, FirstRound, SecondRound, ThirdRound, FourthRound, FinalRound, Awards, Calculating,
}

/// <summary>The running contest, as one player sees it.</summary>
public class ContestInfo
{
    public const int MAX_VOTE = 50;
    const int EntriesPerVote = 5;

    /// <summary>Looks that a player must have found to enter a contest.</summary>
    public const int LooksToEnter = 10;

    /// <summary>Creatures to choose from with each vote.</summary>
    public const int Candidates = 5;

    /// <summary>Ammonites for the finalists, by place.</summary>
    public static IReadOnlyList<int> Prizes { get; } = [50_000, 30_000, 10_000, 5000, 3000];

    /// <summary>From this time of each day on its votes are counted.</summary>
    public static readonly TimeSpan Closing = new(23, 50, 0);

    public int ContestId { get; set; }

    /// <summary>Null for a player who has not entered.</summary>
    public EntryInfo? Entry { get; set; }
    public ContestState State { get; set; }

    /// <summary>How many go on to the next round.</summary>
    public int RoundPassValue { get; set; }
    public int TotalEntryCount { get; set; }
    public List<EntryInfo> TopRankers { get; set; } = [];

    /// <summary>Looks that may not enter this time.</summary>
    public List<Skin> BanParts { get; set; } = [];
    public bool IsShowResult { get; set; }
    public int VoteCount_Round1 { get; set; }
    public int VoteCount_Round2 { get; set; }
    public int VoteCount_Round3 { get; set; }
    public int VoteCount_Round4 { get; set; }

    /// <summary>Whom the player voted for in the final.</summary>
    public string? FinalRoundEntryId { get; set; }
    public ContestClaimType ClaimType { get; set; }

    /// <summary>The one before, until this one is over too.</summary>
    public ContestInfo? Last { get; set; }

    /// <summary>The one whose winners are known.</summary>
    [JsonIgnore]
    public ContestInfo Decided => Last ?? this;

    /// <summary>The day of the week, from Sunday; the contest follows it.</summary>
    [JsonIgnore]
    public int Day => (int)TimeManager.CurrentTime.DayOfWeek;

    /// <summary>In the last minutes of a day nothing may change.</summary>
    public static bool IsCounting(DateTimeOffset now) => now.UtcDateTime.TimeOfDay >= Closing;

    /// <summary>1 to 5, or 0 between the rounds.</summary>
    public int GetRound() =>
        State is >= ContestState.FirstRound and <= ContestState.FinalRound ? State - ContestState.FirstRound + 1 : 0;

    public bool IsCanVote()
    {
        if (State == ContestState.FinalRound) return string.IsNullOrEmpty(FinalRoundEntryId);
        var votes = State switch
        {
            ContestState.FirstRound => VoteCount_Round1,
            ContestState.SecondRound => VoteCount_Round2,
            ContestState.ThirdRound => VoteCount_Round3,
            ContestState.FourthRound => VoteCount_Round4,
            _ => MAX_VOTE,
        };
        return votes < Math.Clamp(TotalEntryCount / EntriesPerVote, 1, MAX_VOTE);
    }

    /// <summary>The player's own entry did not get this far.</summary>
    public bool IsDrop() => Entry?.Round < GetRound();
}
