using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>A group is on its way.</summary>
[MessagePackObject]
public sealed class MovementMessage : BroadcastedMessageUnion
{
    [Key(2)] public MovementInfo? Message { get; set; }
}
