using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A group that belongs to nobody.</summary>
[MessagePackObject]
public class NPCUnitGroupComponentData : ComponentData
{
    [Key(1)] public int Level { get; set; }
    [Key(2)] public SkinInfo? Skin { get; set; } = new();

    public override void Reset() { }
}
