using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>All buffs that a group has now.</summary>
[MessagePackObject]
public class BuffUpdateMessage : BroadcastedMessageUnion
{
    [Key(2)] public int TargetEntityId { get; set; }
    [Key(3)] public List<RuneBuffInfo>? RuneBuffInfos { get; set; }
    [Key(4)] public List<TowerBuffInfo>? TowerBuffInfos { get; set; }

    /// <summary>Added to the hit points.</summary>
    [Key(5)] public float HpAdjust { get; set; }

    [Key(6)] public List<VipBuffInfo>? VipBuffs { get; set; }
}
