using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>A scarecrow run has been booked or called off.</summary>
[MessagePackObject]
public sealed class ScarecrowScheduledMessage : BroadcastedMessageUnion
{
    [Key(2)] public int ScarecrowEntityId { get; set; }
    [Key(3)] public DateTimeOffset? ScheduledTime { get; set; }
}
