using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>How a gathering node stands.</summary>
[MessagePackObject]
public sealed class GatheringNodeDataResponse : DataResponseUnion
{
    [Key(0)] public GatheringNodeComponentData? GatheringNodeComponentData { get; set; }
}
