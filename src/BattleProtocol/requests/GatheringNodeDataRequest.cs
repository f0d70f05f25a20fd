using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>Asks how a gathering node stands.</summary>
[MessagePackObject]
public sealed class GatheringNodeDataRequest : DataRequestUnion
{
    [Key(0)] public int NodeEntityId { get; set; }
}
