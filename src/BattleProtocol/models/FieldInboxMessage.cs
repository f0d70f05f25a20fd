using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>A report from the tribe map.</summary>
public class FieldInboxMessage
{
    public string? TargetId { get; set; }
    public string? InboxId { get; set; }
    public string? CreatedAt { get; set; }
    public string? ExpiredAt { get; set; }
    public FieldInboxType InboxType { get; set; }

    /// <summary>Details, by dotted names.</summary>
    public Dictionary<string, string>? Data { get; set; }

    /// <summary>The JSON text of each reward.</summary>
    public List<string>? Rewards { get; set; }
    public bool IsClaimed { get; set; }
    public bool IsRead { get; set; }
}
