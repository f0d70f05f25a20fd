using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>A scarecrow run has begun or ended.</summary>
[MessagePackObject]
public sealed class ScarecrowChangeStatusMessage : BroadcastedMessageUnion
{
    [Key(2)] public int ScarecrowEntityId { get; set; }
    [Key(3)] public ScarecrowComponentData? ScarecrowComponentData { get; set; }
}
