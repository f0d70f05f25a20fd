using Newtonsoft.Json;

namespace Server;

/// <summary>What the server remembers of a player beside the shared record.</summary>
public class PlayerNotes
{
    /// <summary>How many of the <see cref="PlayerRepairs"/> were made.</summary>
    public int Repairs { get; set; }

    public string Language { get; set; } = "";
    public string PushToken { get; set; } = "";

    /// <summary>By creature id, as long as it grows.</summary>
    public Dictionary<int, GrowthNote> Growth { get; set; } = [];

    /// <summary>The events travel by requests of their own.</summary>
    public UserEvent Events { get; set; } = new();

    /// <summary>The records before these. When the clock was ahead, their events are not over.</summary>
    public UserEvent LastEvents { get; set; } = new();

    /// <summary>The quest pass before this one, for the same reason.</summary>
    public LevelPass? LastPass { get; set; }

    /// <summary>When the quest pass ends if the clock was right before it was put back.</summary>
    [Granted] public DateTimeOffset? PassEnd { get; set; }

    /// <summary>Coins of events that were over when they came.</summary>
    public List<Item> Coins { get; set; } = [];

    /// <summary>Events whose prizes the player has seen.</summary>
    public HashSet<int> SeenResults { get; set; } = [];

    /// <summary>The season of the tribes in which the player was last here.</summary>
    public int Season { get; set; }

    /// <summary>Those that have brought a prize. A clock that was ahead may have ended a late one before those that come first.</summary>
    public HashSet<int> PaidSeasons { get; set; } = [];

    /// <summary>How it has ended, until the game is told.</summary>
    public TribeSeasonResult? SeasonNews { get; set; }

    /// <summary>The game of tiles that was paid for and has no result yet.</summary>
    public TileGameNote? TileGame { get; set; }

    /// <summary>The contest before this one, whose result can still be seen.</summary>
    public ContestNote? LastContest { get; set; }

    public ContestNote? Contest { get; set; }

    /// <summary>Eggs since the last one with a look that the collection book lacked.</summary>
    public int PlainEggs { get; set; }

    /// <summary>The egg that has one for certain, after so many without.</summary>
    public int SureEgg { get; set; }

    /// <summary>The gift for the sixtieth creature was given.</summary>
    public bool HasHatchGift { get; set; }

    /// <summary>Whoever invited the player has had the thanks for it.</summary>
    public bool HasThankedInviter { get; set; }

    /// <summary>When the player last left a tribe, or was sent away.</summary>
    public DateTimeOffset LeftTribe { get; set; }

    /// <summary>When the tribe last heard of the player.</summary>
    public DateTimeOffset SeenByTribe { get; set; }

    /// <summary>Creatures that have died on the tribe map. The next reply tells the game.</summary>
    public HashSet<int> Fallen { get; set; } = [];

    /// <summary>Those that came home from there, as their wounds are now.</summary>
    public HashSet<int> Returned { get; set; } = [];

    /// <summary>The mailbox has changed without a reply. The next one brings it.</summary>
    public bool HasMail { get; set; }

    /// <summary>The game does not know yet what has happened to its player.</summary>
    [JsonIgnore] public bool HasNews => HasMail || Fallen.Count + Returned.Count > 0;

    /// <summary>What the clock said when the player was here last, to the hour.</summary>
    public DateTimeOffset Clock { get; set; }

    /// <summary>When the player last came to play, as opposed to a mere request.</summary>
    public DateTimeOffset LastVisit { get; set; }
}

/// <summary>Who paid for the growth of one creature, in seconds.</summary>
public class GrowthNote
{
    /// <summary>Taken from the player's food.</summary>
    public int Paid { get; set; }

    /// <summary>Given by boosts, for nothing.</summary>
    public int Boosted { get; set; }
}

/// <summary>A game of the adventure, as long as it is played.</summary>
public class TileGameNote
{
    public int EventId { get; set; }

    /// <summary>How often each one was used.</summary>
    public Dictionary<Define.ItemType, int> Helpers { get; set; } = [];
}
