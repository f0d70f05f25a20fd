using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A tower that strengthens the tribe's groups.</summary>
[MessagePackObject]
public class BuffTowerComponentData : ComponentData
{
    [Key(1)] public TribeStructureType StructureType { get; set; }

    public override void Reset() { }
}
