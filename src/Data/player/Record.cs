using Newtonsoft.Json;

namespace Game;

/// <summary>What the player has done since the beginning.</summary>
public class Record
{
    public int MutationCount { get; set; }
    public int NestMaxLevel { get; set; }
    public int BestLevel { get; set; }
    public int ChangeName { get; set; }
    public int PlayTime { get; set; }
    public int LoginDays { get; set; }
    public int ContestVoteCount { get; set; }
    public int ContestGetVotes { get; set; }

    /// <summary>By the item's name.</summary>
    public Dictionary<string, int> UseItems { get; set; } = [];
    public long UseFood { get; set; }

    /// <summary>Gold tickets for another name. The first change is free.</summary>
    [JsonIgnore]
    public int RenamingCost => ChangeName > 0 ? Define.RequireNameChangeRvTicket : 0;
}
