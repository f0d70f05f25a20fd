namespace Game;

/// <summary>What a member's purchase brings to the whole tribe.</summary>
public class TribeGiftData
{
    public string Id { get; set; } = "";
    public string UserName { get; set; } = "";

    /// <summary>The product bought.</summary>
    public string IAPKey { get; set; } = "";
    public int Tier { get; set; }
    public DateTimeOffset CreatedAt { get; set; }

    /// <summary>Unix time in seconds; from then on it is gone.</summary>
    public long ExpireAt { get; set; }

    /// <summary>Those sent before a member joined were for the others.</summary>
    public bool IsFor(TribeMemberInfo member) => CreatedAt > member.JoinedDate;
}
