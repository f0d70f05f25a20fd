using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A group that defends a base.</summary>
[MessagePackObject]
public class DefenceUnitGroupComponentData : ComponentData
{
    [Key(1)] public int UnitCount { get; set; }
    [Key(2)] public int Level { get; set; }
    [Key(3)] public SkinInfo? Skin { get; set; } = new();
    [Key(4)] public string? UserId { get; set; }

    public override void Reset() { }
}
