using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>A new gathering node.</summary>
[MessagePackObject]
public sealed class GatherNodeSpawnMessage : BroadcastedMessageUnion
{
    [Key(2)] public EntityData? EntityData { get; set; }
    [Key(3)] public GatheringNodeComponentData? GatheringNodeData { get; set; }
}
