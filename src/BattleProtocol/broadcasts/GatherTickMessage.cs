using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>A group has gathered something.</summary>
[MessagePackObject]
public sealed class GatherTickMessage : BroadcastedMessageUnion
{
    [Key(2)] public int NodeEntityId { get; set; }
    [Key(3)] public int TargetEntityId { get; set; }
    [Key(4)] public TribeItemType GatheredItemType { get; set; }
    [Key(5)] public int GatheredAmount { get; set; }
}
