using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>The tower in the middle of a field.</summary>
[MessagePackObject]
public class FieldBuffTowerComponentData : ComponentData
{
    [Key(1)] public TribeStructureType StructureType { get; set; }

    public override void Reset() { }
}
