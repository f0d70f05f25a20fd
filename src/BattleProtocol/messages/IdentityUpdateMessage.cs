using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>Something belongs to another tribe now.</summary>
[MessagePackObject]
public class IdentityUpdateMessage : BroadcastedMessageUnion
{
    [Key(2)] public int TargetEntityId { get; set; }
    [Key(3)] public string? NewTribeId { get; set; }
}
