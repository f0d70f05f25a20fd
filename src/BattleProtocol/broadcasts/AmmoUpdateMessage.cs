using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>What a catapult or store now holds.</summary>
[MessagePackObject]
public sealed class AmmoUpdateMessage : BroadcastedMessageUnion
{
    [Key(2)] public int TargetEntityId { get; set; }
    [Key(3)] public Dictionary<TribeAmmoType, int>? Ammo { get; set; }
}
