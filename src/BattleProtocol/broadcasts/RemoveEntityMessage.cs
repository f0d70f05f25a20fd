using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>A group or structure is gone.</summary>
[MessagePackObject]
public sealed class RemoveEntityMessage : BroadcastedMessageUnion
{
    [Key(2)] public int EntityId { get; set; }
}
