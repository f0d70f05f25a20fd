using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>A warehouse is being torn down, or no longer.</summary>
[MessagePackObject]
public class WarehouseKillSwitchUpdateMessage : BroadcastedMessageUnion
{
    [Key(2)] public int TargetEntityId { get; set; }
    [Key(3)] public DateTimeOffset? KillSwitchStartTime { get; set; }
}
