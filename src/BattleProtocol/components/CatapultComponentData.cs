using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A catapult and its stones.</summary>
[MessagePackObject]
public class CatapultComponentData : ComponentData
{
    [Key(1)] public Dictionary<TribeAmmoType, int>? Ammo { get; set; } = [];

    [IgnoreMember] public TribeStructureType StructureType => TribeStructureType.StructureCatapult;

    public override void Reset() => Ammo?.Clear();
}
