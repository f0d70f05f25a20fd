namespace Server;

/// <summary>
/// One request at work. An operation changes the player; the reply follows from the difference, and the operation says
/// only what the difference cannot know.
/// </summary>
public class Call(Envelope sender, string identity, PlayerDocument? document, DateTimeOffset now, Desk desk, Identities? identities = null)
{
    /// <summary>All records that the request touches, the sender's too.</summary>
    public Desk Desk => desk;

    /// <summary>Another player, to be read or changed like the sender.</summary>
    public User? Find(string id) => desk.Find(id)?.Player;

    /// <summary>Who vouches for the sender.</summary>
    public Identities Identities => identities!;

    public Envelope Sender => sender;
    public Body Body => sender.Body;

    /// <summary>Who the token says is asking.</summary>
    public string Identity => identity;

    public DateTimeOffset Now => now;

    /// <summary>Null until there is an account; an operation may make one.</summary>
    public PlayerDocument? Document
    {
        get;
        set
        {
            field = value;
            if (value is not null) desk.Add(value);
        }
    } = document;

    public User Player => Document!.Player;
    public PlayerNotes Notes => Document!.Notes;

    /// <summary>
    /// The game has not heard all that has happened to its player, in another window or on the tribe map, or a clock was put back. What it
    /// asks wrongly then is nobody's fault, and the reply tells everything.
    /// </summary>
    public bool IsBehind { get; init; }

    /// <summary>The <see cref="PlayerDocument.Version"/> that the game knows with the reply. None as long as it misses something.</summary>
    public string? State { get; private set; }

    /// <summary>The player leaves for good.</summary>
    public bool IsDeleted { get; set; }

    /// <summary>The prize of a draw that all players hear of.</summary>
    public Item? MainPrize { get; set; }

    /// <summary>Players to whose tribe, or whose place in it, this one has done something. They don't know it yet.</summary>
    public HashSet<string> Unaware { get; } = [];

    public void Tell(Tribe tribe) => Unaware.UnionWith(tribe.Members.Keys.Where(id => id != Player.Id));

    /// <summary>Every member goes out, whether it changed or not.</summary>
    public bool SendsEverything { get; set; }

    /// <summary>Takes the place of the whole reply, for what is not merged into the player's record.</summary>
    public string? WholeReply { get; set; }

    public Dictionary<string, object?> Extras { get; } = [];
    public HashSet<string> Included { get; } = [];
    public HashSet<string> LeftOut { get; } = [];

    /// <summary>The living ones among these go out with those that changed.</summary>
    public HashSet<int> IncludedCreatures { get; } = [];

    /// <summary>The player after the operation.</summary>
    public PlayerText After { get; private set; } = new([], "");

    /// <summary>Adds something that is no member of the player's record.</summary>
    public void Send(string name, object? value) => Extras[name] = value;

    /// <summary>What was asked for is gone: a new day has begun, or somebody was faster. The game says so and shows how things stand.</summary>
    public void GiveNothing()
    {
        Send("GaveNothing", true);
        if (!IsBehind) return;
        SendsEverything = true;
        Feeding.Settle(this);
        FieldInbox.Send(this);
        EventOperations.SendAll(this);
    }

    /// <summary>Gives nothing if it is so. The operation then ends.</summary>
    public bool IsTooLate(bool isSo)
    {
        if (isSo) GiveNothing();
        return isSo;
    }

    /// <summary>These members go out even when they did not change.</summary>
    public void Include(params ReadOnlySpan<string> members) => Included.UnionWith(members.ToArray());

    /// <summary>The client has changed these itself, or must not see them now.</summary>
    public void LeaveOut(params ReadOnlySpan<string> members) => LeftOut.UnionWith(members.ToArray());

    /// <summary>What has happened to the player since the last reply. Creatures about which the game is wrong come with their records.</summary>
    void TellNews()
    {
        if (Notes.HasMail) Include(nameof(User.OtherRewardDatas));
        Notes.HasMail = false;
        if (Notes.Fallen.Count + Notes.Returned.Count == 0) return;
        Include(nameof(User.UserField));
        if (!SendsEverything)
        {
            Send("FallenCharacters", Notes.Fallen.Select(Player.GetDeadUnit).OfType<UnitInfo>());
            Send("ReturnedCharacters", Notes.Returned.Select(Player.GetUnit).OfType<UnitInfo>());
        }
        (Notes.Fallen, Notes.Returned) = ([], []);
    }

    /// <summary>The text of the reply.</summary>
    public string Finish()
    {
        if (Document is not null)
        {
            if (WholeReply is null) TellNews();
            After = Document.Write();
            if (WholeReply is null && (SendsEverything || !IsBehind)) State = $"{Document.VersionOf(After)}";
        }
        return WholeReply ?? (Document is null || IsDeleted ? "{}" : Difference.Reply(this));
    }
}
