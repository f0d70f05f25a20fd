using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A group that strikes a structure again and again.</summary>
[MessagePackObject]
public class CombatIntervalBasedComponentData : ComponentData
{
    [Key(1)] public bool IsTasking { get; set; }
    [Key(2)] public int TargetEntityId { get; set; }

    public override void Reset() => IsTasking = false;
}
