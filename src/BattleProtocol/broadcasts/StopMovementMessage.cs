using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>A group has changed its way.</summary>
[MessagePackObject]
public sealed class StopMovementMessage : BroadcastedMessageUnion
{
    [Key(2)] public MovementInfo? Message { get; set; }
}
