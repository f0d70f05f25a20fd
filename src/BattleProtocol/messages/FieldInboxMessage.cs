using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>A report from the tribe map.</summary>
[MessagePackObject]
public class FieldInboxMessage
{
    [Key(0)] public string? TargetId { get; set; }
    [Key(1)] public string? InboxId { get; set; }
    [Key(2)] public string? CreatedAt { get; set; }
    [Key(3)] public string? ExpiredAt { get; set; }
    [Key(4)] public FieldInboxType InboxType { get; set; }

    /// <summary>Details, by dotted names.</summary>
    [Key(5)] public Dictionary<string, string>? Data { get; set; }

    /// <summary>The JSON text of each reward.</summary>
    [Key(6)] public List<string>? Rewards { get; set; }
    [Key(7)] public bool IsClaimed { get; set; }
    [Key(8)] public bool IsRead { get; set; }
}
