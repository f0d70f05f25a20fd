namespace Server;

/// <summary>One player as stored: the record that the client mirrors, and notes that never leave the server.</summary>
public class PlayerDocument
{
    /// <summary>Counts the times this player was stored. A new one was never.</summary>
    public long Version { get; private set; }

    /// <summary>What stands in the file, whatever has happened to the player since.</summary>
    public PlayerText Stored { get; private set; }

    /// <summary>From when this state is, if it had to be taken from a copy.</summary>
    public DateTimeOffset? RestoredFrom { get; }

    public User Player { get; }
    public PlayerNotes Notes { get; }

    /// <summary>Null for those whom the server plays.</summary>
    public string? Identity { get; }

    /// <summary>The reason's number, 0 for a welcome player.</summary>
    public int Ban { get; }

    public PlayerDocument(User player, string? identity)
    {
        Player = player;
        Notes = new PlayerNotes { Repairs = PlayerRepairs.Count };
        Identity = identity;
        Stored = new PlayerText([], "");
    }

    public PlayerDocument(string document, string notes, string? identity, int ban, long version, DateTimeOffset? restoredFrom = null)
    {
        Player = Json.Read<User>(document)!;
        Notes = Json.Read<PlayerNotes>(notes)!;
        Identity = identity;
        Ban = ban;
        Version = version;
        Stored = restoredFrom is null ? PlayerText.Read(document, notes) : new PlayerText([], "");
        RestoredFrom = restoredFrom;
        try
        {
            PlayerRepairs.Make(this);
        }
        // The others play on, and so does this player, with a record as it was. All steps are tried again each time it is read,
        // until a version comes that can mend it.
        catch (Exception fault)
        {
            DataLog.Error($"Player {Player.Id} cannot be mended and stays as before: {fault}");
            (Player, Notes) = (Json.Read<User>(document)!, Json.Read<PlayerNotes>(notes)!);
        }
    }

    /// <summary>The last text that was made; nothing changes a player between the reply and the store.</summary>
    public PlayerText? Written { get; private set; }

    public PlayerText Write() => Written = new(Records.WriteMembers(Player), Records.Write(Notes));

    /// <summary>Somebody else has changed the player, or the tribe map has, and no reply tells of it.</summary>
    public PlayerText WriteUnheard()
    {
        var text = Write();
        if (Notes.HasMail || Version == 0 || text[nameof(User.OtherRewardDatas)] == Stored[nameof(User.OtherRewardDatas)]) return text;
        Notes.HasMail = true;
        return Write();
    }

    /// <summary>What <see cref="Version"/> is when this text is stored. Where it says nothing new, it is not.</summary>
    public long VersionOf(PlayerText text) => text.IsSame(Stored) ? Version : Version + 1;

    public void Accept(PlayerText text) => (Written, Version, Stored) = (null, VersionOf(text), text);
}
