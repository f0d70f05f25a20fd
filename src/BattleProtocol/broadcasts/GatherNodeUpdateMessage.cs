using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>Others gather at a node now.</summary>
[MessagePackObject]
public sealed class GatherNodeUpdateMessage : BroadcastedMessageUnion
{
    [Key(2)] public int NodeEntityId { get; set; }
    [Key(3)] public List<int>? TargetEntityIds { get; set; }
}
