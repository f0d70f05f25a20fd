using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>Others defend a base now.</summary>
[MessagePackObject]
public class PlayerBaseUnitUpdateMessage : BroadcastedMessageUnion
{
    [Key(2)] public int TargetEntityId { get; set; }
    [Key(3)] public List<int>? DefenceUnitEntityIds { get; set; }
}
