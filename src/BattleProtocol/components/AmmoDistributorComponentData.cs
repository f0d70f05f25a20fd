using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A store that loads the catapults around it.</summary>
[MessagePackObject]
public class AmmoDistributorComponentData : ComponentData
{
    [Key(1)] public Dictionary<TribeAmmoType, int>? Ammo { get; set; } = [];

    [IgnoreMember] public TribeStructureType StructureType => TribeStructureType.StructureAmmoDistributor;

    public override void Reset() => Ammo?.Clear();
}
